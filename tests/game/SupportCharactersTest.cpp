#include "app/App.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "game/grinding/crow/CrowAnimationsControllers.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(SupportCharacters, ACrowVisitsNowAndThenUntilTheFirstTouch) {
    App runtime;
    Scene::Load("Scenes/Start");
    runtime.StepFor(0.5f);
    const int errors = Log::ErrorCount();
    GrindEvents& events = ServicesHub::Instance().GameEventService().GrindEvents;
    const auto isVisitedBy = [&]<class T>(std::type_identity<T>) {
        events.AutoAttackAngleInited.Raise();
        for (int i = 0; i < 10; ++i) events.StickGrindableMoverInited.Raise();  // the same toy gets other controls
        for (int i = 0; i < 22; ++i) runtime.Step(0.25f);
        EXPECT_LE(SceneObject::FindAll<CrowAnimationsControllerBase>().size(), 1u);
        return SceneObject::FindFirst<T>() != nullptr;
    };
    int waits = 1;
    while (!isVisitedBy(std::type_identity<CrowGrindableAnimationsController>()) && waits < 90) ++waits;
    EXPECT_LT(waits, 90) << "none found a place on the toy";

    events.TouchBegan.Raise();
    runtime.StepFor(1.4f);
    EXPECT_FALSE(SceneObject::FindFirst<CrowAnimationsControllerBase>());
    for (int i = 0; i < 20; ++i) {
        EXPECT_FALSE(isVisitedBy(std::type_identity<CrowAnimationsControllerBase>())) << "the player has begun";
    }
    EXPECT_EQ(Log::ErrorCount(), errors);
}
