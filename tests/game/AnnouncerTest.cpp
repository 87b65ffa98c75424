#include "engine/canvas/Image.h"
#include "engine/drawing/Picture.h"
#include "engine/loop/Runtime.h"
#include "engine/text/Label.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/events/GameEvents.h"
#include "services/screens/IScreenService.h"
#include "ui/screens/announcer/Toasts.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

std::string ShownFace() {
    const Transform& place = SceneObject::Find("Face")->Pose();
    return place.ChildCount() ? place.Child(0).Get<Image>()->Sprite()->Name() : "none";
}
std::string ShownWords() {
    const Toast* toast = SceneObject::FindFirst<Toast>();
    return toast ? toast->GetBelow<Label>(true)->Text() : "none";
}

}  // namespace

TEST(Announcer, WarnsEveryTwoSecondsWithAnotherFaceAndSaysItOnlyOnce) {
    Runtime runtime;
    GrindEvents& events = ServicesHub::Instance().GameEventService().GrindEvents;
    CopyOfTemplate("Prefabs/Gui/Screens/Gui_Screens_Grinding", nullptr).Pose().Find("Safe/Menu")->Owner().DestroyNow();

    std::string faces;
    for (int i = 0; i < 310; ++i) {
        events.IncorrectProgressChanged.Raise(0.1f);
        if (i % 120 == 60) faces += ShownFace() + ": " + ShownWords() + "; ";
        runtime.Step();
    }
    EXPECT_EQ(faces, "Announcer_negative_00: Don`t cross the line; Announcer_negative_01: ; Announcer_negative_02: ; ");

    events.GrindFinished.Raise({.CorrectProgress = 0.85f});
    EXPECT_TRUE(ShownFace().starts_with("Announcer_positive")) << "the grade takes the place of the warning";
}

TEST(ToastPool, NeverSaysTheSameTwiceInARow) {
    Runtime runtime;
    Transform& place = SceneObject::Create("Place").Pose();
    const auto pool = ToastPoolFactory::Create(ToastType::Smile);
    std::string before;
    for (int i = 0; i < 30; ++i) {
        pool->Show(place);
        EXPECT_EQ(place.ChildCount(), 1u) << "the new one takes the old one's place";
        EXPECT_NE(ShownWords(), before);
        before = ShownWords();
    }
    runtime.StepFor(1.6f);
    EXPECT_EQ(place.ChildCount(), 0u);
}
