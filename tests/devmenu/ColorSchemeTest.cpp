/*
 * Checks colour schemes from their data up to the menu: presets hold a colour for each parameter
 * of the targets, an edit reaches the sprite that listens, and a saved edit returns in the next
 * run. The first test builds a scheme by hand. The other two use the schemes of ColorSchemeManager
 * and change them through the dropdowns and the picker of the menu's row. MakeStar gives those two
 * a sprite to watch, and they step the runtime once before they read its colour.
 */
#include "TestFolder.h"
#include "devmenu/DevContent.h"
#include "devmenu/MenuTest.h"
#include "devmenu/schemes/ColorSchemeListener.h"
#include "devmenu/schemes/ColorSchemeManager.h"
#include "devmenu/schemes/ColorSchemeModel.h"
#include "devmenu/schemes/ColorSchemeView.h"
#include "engine/drawing/SpriteRenderer.h"

using namespace DevMenu;
using namespace Engine;

namespace {

// It takes its colour from the scheme.
const SpriteRenderer& MakeStar(const char* scheme) {
    SceneObject& star = SceneObject::Create("Star");
    auto& listener = star.Add<ColorSchemeListener>();
    listener.colorSchemeId = scheme;
    listener.schemeTargetId = "star";
    return star.Add<SpriteRenderer>();
}

}  // namespace

TEST(ColorSchemes, EveryPresetKeepsEveryColour) {
    Runtime runtime;
    ColorScheme scheme("Fair");
    // One preset is added before the targets and one after, so colours must be filled in both when
    // a target joins a preset and when a preset joins targets.
    scheme.AddPreset();
    scheme.AddTarget({.id = "trail", .type = TargetTypes::TrailRenderer});
    scheme.AddTarget({.id = "toys"});
    scheme.AddPreset();
    // This refers into the scheme's own list, so it is no longer used once RemoveTarget has
    // changed that list.
    Target& toys = scheme.targets[1];
    const auto paint = std::make_shared<Material>();
    const auto expectCount = [&](size_t count) {
        for (const ColorSchemePreset& preset : scheme.presets) EXPECT_EQ(preset.colors.Count(), count);
    };
    toys.materialSet.adapters = {{paint, {"_Color"}}, {nullptr, {"", "_Rim", "_Glow"}}};
    toys.materialSet.RecalculateDisplayParams(scheme, toys);
    // The trail has two colours and the toys have three names. The empty name doesn't count, but
    // names without a material do.
    expectCount(5);
    EXPECT_EQ(toys.ShaderParams(), (std::vector<std::string>{"_Color", "_Rim", "_Glow"}));

    scheme.SetColor(scheme.presets[1], toys, 0, Colour::Black);
    EXPECT_EQ(paint->GetColour(), Colour::White) << "that preset isn't active";
    scheme.SetActivePreset(1);
    EXPECT_EQ(paint->GetColour(), Colour::Black);
    // There are two presets, so 1 is the last valid index.
    EXPECT_THROW(scheme.SetActivePreset(2), ArgumentOutOfRange);

    // This takes away "_Rim" and "_Glow", and the trail then takes its two colours with it: 5 - 2
    // - 2 = 1.
    toys.materialSet.adapters.pop_back();
    toys.materialSet.RecalculateDisplayParams(scheme, toys);
    scheme.RemoveTarget(scheme.targets[0]);
    expectCount(1);
    scheme.RemovePreset(1);
    // The removed preset was the active one, so the scheme falls back to the first.
    EXPECT_EQ(scheme.activePreset, 0);
}

TEST(ColorSchemes, AnEditIsSeenSavedAndCanBeTakenBack) {
    // Declared outside the loop so that the second runtime starts with what the first one saved.
    const TestFolder player;
    const Colour green{0, 1, 0};
    for (const bool isFirstRun : {true, false}) {
        Runtime runtime({.dataFolder = player});
        const SpriteRenderer& sprite = MakeStar("fair");
        runtime.Step();
        const ColorScheme& authored = *ColorSchemeManager::GetScheme("fair");
        EXPECT_EQ(sprite.colour, authored.GetColor("star.0"));

        DevContent::SetSerializationEnabled(true);
        const WidgetView& row = *DevContent::Instance().AddWidget(std::make_shared<ColorSchemeModel>())->widgetInstance;
        PartOf<DropDown>(row, "Targets/Dropdown").SetValue(1);
        if (isFirstRun) PartOf<ColourPicker>(row, "Color/Editor/Picker").SetValue(green);
        // In the second run nobody picks green, so it can only come from the saved data.
        EXPECT_EQ(sprite.colour, green);
        // Saving comes before the revert. The other way round, the second run would have no green
        // to find.
        DevContent::Instance().SaveData();

        PartOf<Button>(row, "Color/Editor/Revert").Click();
        EXPECT_NE(sprite.colour, green);
        PartOf<DropDown>(row, "Presets/Dropdown").SetValue(1);
        EXPECT_EQ(sprite.colour, authored.presets[1].GetColor("star.0"));
    }
}

TEST(ColorSchemes, OneOfSeveralIsChosenAndKeepsItsPreset) {
    Runtime runtime;
    std::vector<ColorScheme>& schemes = ColorSchemeManager::Instance()->colorSchemes;
    // A copy and not a reference, because push_back may move the list's elements. It also stays as
    // it was while the menu changes the one in the list.
    ColorScheme second = schemes.front();
    second.id = second.displayName = "Second";
    schemes.push_back(second);
    const SpriteRenderer& sprite = MakeStar("Second");
    runtime.Step();

    const WidgetView& row = *DevContent::Instance().AddWidget(std::make_shared<ColorSchemeModel>())->widgetInstance;
    auto &scheme = PartOf<DropDown>(row, "Schemes/Dropdown"), &preset = PartOf<DropDown>(row, "Presets/Dropdown");
    scheme.SetValue(1);
    preset.SetValue(1);
    EXPECT_EQ(sprite.colour, second.presets[1].GetColor("star.0"));
    // The first scheme is still at its preset 0 and the second returns to 1, so the choice belongs
    // to the scheme and not to the dropdown.
    scheme.SetValue(0);
    EXPECT_EQ(preset.Value(), 0);
    scheme.SetValue(1);
    EXPECT_EQ(preset.Value(), 1);
}
