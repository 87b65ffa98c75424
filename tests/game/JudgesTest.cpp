#include "app/App.h"
#include "engine/core/Log.h"
#include "engine/maths/Random.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/WorldLabel.h"
#include "game/GameManager.h"
#include "game/StartedGame.h"
#include "game/judges/Judge.h"
#include "game/judges/JudgeEvents.h"
#include "game/judges/JudgeItemChoice.h"
#include "game/judges/JudgesController.h"
#include "game/level/LevelController.h"
#include "game/overrides/UaServiceImpl.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/levels/ILevelService.h"

#include <gtest/gtest.h>

#include <set>

using namespace Engine;
using namespace Tambrel;

// On every kind of place that has judges.
TEST(Judges, EachHoldsUpSomethingBeforeTheResult) {
    for (const char* level : {"a3", "b1", "b2", "f1"}) {
        SCOPED_TRACE(level);
        App runtime;
        AbTestData::Instance().levels = level;
        StartTheGame(runtime);
        runtime.Step();
        const int errors = Log::ErrorCount();
        const auto judges = SceneObject::FindAll<Judge>();
        ASSERT_EQ(judges.size(), 3u);
        std::set<const Mesh*> faces;
        for (const Judge* judge : judges) {
            faces.insert(judge->Pose().Find("Model/Head")->Get<MeshHolder>()->GetMesh().get());
        }
        EXPECT_EQ(faces.size(), 3u) << "nobody sits there twice";

        bool isOver = false;
        const auto items = [] { return SceneObject::FindAll<JudgeScoreTable>().size(); };
        JudgesController& show = *ServicesHub::Instance().LevelService().ActiveLevel()->JudgesController();
        show.Clean();
        show.Initialize(GameManager::Instance()->GameCamera(), [&] { isOver = true; });
        UaServiceImpl::Instance().Judges().customSillyItemId.Set(0);  // a developer wants to see one
        // The level's scores come from a shot; these judges are told theirs.
        JudgeEvents::Instance().JudgesReactionStarted.Raise(9, {9, 8, 10});
        runtime.StepFor(5);
        EXPECT_EQ(items(), 3u);
        int silly = 0;
        for (const JudgeScoreTable* item : SceneObject::FindAll<JudgeScoreTable>()) {
            silly += !item->GetBelow<WorldLabel>(true);
            const Vector3 seen = GameManager::Instance()->GameCamera().WorldToViewport(item->Pose().Position());
            EXPECT_TRUE(seen.x > 0.02f && seen.x < 0.98f && seen.y > 0.2f && seen.y < 0.8f) << seen.x << " " << seen.y;
        }
        EXPECT_EQ(silly, 1);
        EXPECT_FALSE(isOver) << "there is time to read";
        runtime.StepFor(2);
        EXPECT_TRUE(isOver);

        show.Clean();
        runtime.Step();
        EXPECT_EQ(items(), 0u);
        EXPECT_EQ(Log::ErrorCount(), errors);
    }
}

TEST(Judges, GoWithTheLevel) {
    App runtime;
    AbTestData::Instance().levels = "a3";
    StartTheGame(runtime);
    runtime.StepFor(0.1f);
    bool isOver = false;
    GameManager& game = *GameManager::Instance();
    JudgesController& show = *ServicesHub::Instance().LevelService().ActiveLevel()->JudgesController();
    show.Initialize(game.GameCamera(), [&] { isOver = true; });
    runtime.StepFor(3);
    game.RequestGameState(GameStateType::Reset);
    runtime.StepFor(6);
    EXPECT_FALSE(isOver) << "the result would cover the next level";
}

TEST(Judges, NowAndThenTheyAreSilly) {
    JudgesData data;
    data.Items = {{ItemType::Regular, JudgeItemType::ScoreTable},
                  {ItemType::Silly, JudgeItemType::Fish},
                  {ItemType::Regular, JudgeItemType::KitchenPan},
                  {ItemType::Silly, JudgeItemType::Chicken}};
    data.Environments = {
        {EnvironmentType::None, {}, {JudgeItemType::Fish, JudgeItemType::ScoreTable, JudgeItemType::Chicken}, 0},
        {EnvironmentType::BonusKitchen, {}, {JudgeItemType::KitchenPan, JudgeItemType::Fish}, 1},
        {EnvironmentType::BonusPirates, {}, {JudgeItemType::ScoreTable}, 1}};
    struct Case {
        const char* name;
        EnvironmentType place;
        float leastShare, mostShare;
    };
    const Case cases[] = {{"one in a hundred at least", EnvironmentType::DefaultBlue, 0.005f, 0.015f},
                          {"always", EnvironmentType::BonusKitchen, 1, 1},
                          {"not without anything silly", EnvironmentType::BonusPirates, 0, 0}};
    Random random(3);
    for (const Case& c : cases) {
        constexpr int shows = 20000;
        int silly = 0;
        for (int i = 0; i < shows; ++i) {
            const JudgeItemType item = ChooseJudgeItem(data, c.place, random);
            silly += item == JudgeItemType::Fish || item == JudgeItemType::Chicken;
        }
        EXPECT_GE(silly, c.leastShare * shows) << c.name;
        EXPECT_LE(silly, c.mostShare * shows) << c.name;
    }
    EXPECT_EQ(GetJudgeItem(data, ItemType::Silly, 0), JudgeItemType::Fish);
    EXPECT_EQ(GetJudgeItem(data, ItemType::Silly, 7), JudgeItemType::Chicken);
}
