/*
 * Runs the content check over a folder of broken files and compares the texts of its problems one
 * by one, in order. CheckedNote is an asset and CheckedPart a component; both are registered so
 * that files can name them, and their fields are of different kinds, each of which goes wrong in
 * its own way. A rule added while the program starts joins the built-in checks, and its finding
 * comes last.
 */
#include "engine/loop/Runtime.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Resources.h"

#include <gmock/gmock.h>

using namespace Engine;

namespace {

struct CheckedNote : DataAsset {
    static void Describe(Describer<CheckedNote>& type) {
        type.Base<DataAsset>();
        ENGINE_FIELDS(CheckedNote, lines);
    }
    std::vector<std::string> lines;
};
ENGINE_REGISTER(CheckedNote);

struct CheckedPart : Component {
    static void Describe(Describer<CheckedPart>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(CheckedPart, partner, smoke, note, speed);
    }
    // Filled from a path within the template. A path that leads nowhere leaves it empty, which the
    // rule below then reports as well.
    Ref<SceneObject> partner;
    // A Ref to a component may name another template, which must then hold such a component;
    // "Prefabs/Barrel" has none.
    Ref<CheckedPart> smoke;
    std::shared_ptr<CheckedNote> note;
    float speed = 0;
};
ENGINE_REGISTER(CheckedPart);

// What another part of the engine would add: here, that a part needs a partner.
const bool hasRule = ContentCheck::AddRule([](const Asset& asset, const ContentCheck::Report& report) {
    const auto* prefab = dynamic_cast<const Template*>(&asset);
    // A rule is handed assets of other classes too, so anything but a template is passed over.
    if (!prefab) return;
    for (const CheckedPart* part : prefab->Root().GetAllBelow<CheckedPart>(true)) {
        if (!part->partner) report(part->Owner().Path(), "CheckedPart.partner", "Nobody is there.");
    }
});

}  // namespace

TEST(ContentCheck, NamesFileObjectAndFieldOfWhateverIsWrong) {
    // Without the rule the last expected line would be missing, so this stops first with a plainer
    // failure.
    ASSERT_TRUE(hasRule);
    Runtime runtime({.contentFolder = "tests/content/broken"});
    std::vector<std::string> texts;
    for (const ContentProblem& problem : ContentCheck::Run()) texts.push_back(problem.ToText());
    EXPECT_THAT(
        texts,
        testing::ElementsAre(
            "Data/Levels.yaml, class: There is no Asset class \"LevelsData\".",
            "Data/Note.yaml, lines[1]: [\"two\"] is no text.",
            "Data/Note.yaml, author: Class CheckedNote has no such field.",
            "Data/Torn.yaml: No valid YAML in line 3: end of sequence flow not found",
            "Prefabs/Cannon.yaml, Cannon, colour: An object has no such field.",
            "Prefabs/Cannon.yaml, Cannon, components: There is no component class \"Cannnon\".",
            "Prefabs/Cannon.yaml, Cannon/Barrel, layer: \"Sky\" is no Layer.",
            "Prefabs/Cannon.yaml, Cannon/Barrel, template: There is no template \"Prefabs/Missing\".",
            "Prefabs/Cannon.yaml, Cannon, children: A child has no name.",
            "Prefabs/Cannon.yaml, Cannon, Transform.rotation: [0,90] is no rotation of three angles.",
            "Prefabs/Cannon.yaml, Cannon, Transform.weight: Class Transform has no such field.",
            "Prefabs/Cannon.yaml, Cannon, CheckedPart.partner: There is no object \"Barrel/Muzle\" in this template.",
            "Prefabs/Cannon.yaml, Cannon, CheckedPart.smoke: \"Prefabs/Barrel\" has no CheckedPart.",
            "Prefabs/Cannon.yaml, Cannon, CheckedPart.note: There is no CheckedNote at \"Data/Lost\".",
            "Prefabs/Cannon.yaml, Cannon, CheckedPart.speed: \"fast\" is no number.",
            "Prefabs/Cannon.yaml, Cannon/Barrel, Image: This object needs a RectTransform.",
            "Prefabs/Cannon.yaml, Cannon/Barrel, Button: Nothing here catches touches.",
            "Prefabs/Cannon.yaml, Cannon, CheckedPart.partner: Nobody is there."));
}
