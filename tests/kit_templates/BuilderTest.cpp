#include "app/App.h"
#include "engine/canvas/Button.h"
#include "engine/core/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/loop/Time.h"
#include "engine/storage/Preferences.h"
#include "engine/text/Label.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/builder/cameras/BuilderFreeLook.h"
#include "kit_templates/builder/cameras/CameraShakesContainer.h"
#include "kit_templates/builder/scene/BuilderController.h"
#include "kit_templates/builder/scene/Cannon.h"
#include "kit_templates/builder/scene/DecorObject.h"
#include "kit_templates/builder/scene/LocationController.h"
#include "kit_templates/builder/screen/BuilderVariantCell.h"
#include "kit_templates/builder/screen/DecorCell.h"
#include "kit_templates/builder/screen/NewTrophyUnlockPanel.h"
#include "kit_templates/flow/FlowSequencer.h"
#include "kit_templates/widgets/RewardedVideoAdvertisingButton.h"

#include <gtest/gtest.h>

namespace Kit::Builder {
namespace {

using namespace Engine;
using Tambrel::AdActionResultType;

// The sample game with its flow at rest, and a purse of the test's own.
class BuilderTest : public testing::Test {
protected:
    void SetUp() override {
        app.Open("Scenes/Kit");
        for (int frame = 0; frame < 3000 && !BuilderService::Service(); ++frame) app.Step();
        app.StepFor(0.2f);
        ISequencer& flow = FlowSequencer::Instance();
        flow.SetState(&flow.CreateState("rest"));

        const auto settings = std::make_shared<BuilderSettings>();
        settings->root = &SceneObject::Create("Ground").Pose();
        settings->isEnoughCurrency = [this](int price) { return hammers >= price; };
        settings->spendMoney = [this](int price) { hammers -= price; };
        builder = &BuilderService::RequiredService();
        builder->Initialize(settings);

        BuilderEvents& events = builder->Events();
        heard.Add(events.BuilderShowed, [this] { diary += "shown "; });
        heard.Add(events.TrophyAppeared, [this] { diary += "trophy "; });
        heard.Add(events.LocationVisualUnlockFinished, [this](const std::string& id) { diary += id + " "; });
        heard.Add(events.ItemUnlockedForRewardedVideo, [this](const auto& info) { diary += info.rewardName + " "; });
        heard.Add(events.ItemUnlocked, [this](const auto& info) { diary += info.itemId + " "; });
        heard.Add(events.FreeLookTutorialRequested, [this](Transform& at) { diary += "look:" + at.Name() + " "; });
        heard.Add(events.NewUnlockShowFinished, [this] { diary += "over "; });
        heard.Add(events.OnExit, [this] { diary += "exit "; });
        errors = Log::ErrorCount();
    }
    void TearDown() override { EXPECT_EQ(Log::ErrorCount(), errors); }

    static Transform& InPark(const std::string& path) {
        return *Ref(BuilderController::Instance()->Pose().Find("Islands/" + path));
    }
    static bool Shows(const std::string& path) { return InPark(path).Owner().IsActive(); }
    static Camera& Lens() { return BuilderController::Instance()->BuilderCamera(); }

    template <class Find>
    auto WaitFor(Find find) {
        for (int frame = 0; frame < 600 && !find(); ++frame) app.Step();
        return Ref(find());
    }
    std::vector<BuilderVariantCell*> WaitForLooks() {
        WaitFor([] { return SceneObject::FindFirst<BuilderVariantCell>(); });
        app.StepFor(0.4f);
        return SceneObject::FindAll<BuilderVariantCell>();
    }
    void Continue() {
        WaitFor([] { return SceneObject::Find("Continue"); })->Get<Button>()->Click();
    }
    std::string DismissTrophy() {
        const auto panel = WaitFor([] { return SceneObject::FindFirst<NewTrophyUnlockPanel>(); });
        const std::string header = panel->GetBelow<Label>()->Text();
        app.StepFor(0.5f);
        panel->GetBelow<Button>()->Click();
        app.StepFor(0.5f);
        EXPECT_FALSE(panel);
        Continue();
        return header;
    }
    void Tap(const Vector2& pixel) {
        for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended}) {
            Input::Inject(0, phase, pixel);
            app.StepFor(0.05f);
        }
        app.StepFor(0.6f);
    }

    Tambrel::App app{{.width = 540, .height = 960}};
    IBuilderService* builder = nullptr;
    int hammers = 0, errors = 0;
    std::string diary;
    Subscriptions heard;
};

TEST_F(BuilderTest, ItemsComeInTheirOrderWhenTheyCanBePaid) {
    BuilderUnlockService& unlocks = builder->UnlockService();
    unlocks.UnlockItem("ship", "third");
    unlocks.QueueLocationUnlock("terrace");          // which is open anyway
    Preferences::SetInt("trophy_chef_in_lobby", 1);  // which was never won
    EXPECT_EQ(Preferences::GetInt("builder_item_unlocked_ship_third"), 1);
    hammers = unlocks.GetNextUnlockPrice() - 1;
    EXPECT_FALSE(builder->TryShowUnlock());
    EXPECT_EQ(builder->Mode(), BuilderMode::None);
    EXPECT_FALSE(BuilderController::Instance()) << "no park is made for nothing";

    hammers = 100;
    EXPECT_EQ(unlocks.GetNextUnlockItemData()->Id(), "carousel");
    unlocks.UnlockItem("carousel", "first");
    EXPECT_EQ(unlocks.GetNextUnlockItemData()->Id(), "wheel");
    for (const std::string& id : ItemGroup::GetAllItemIds()) unlocks.UnlockItem(id, "first");
    EXPECT_EQ(unlocks.GetNextUnlockPrice(), -1);
}

TEST_F(BuilderTest, TrophiesLocationAndItemAreShownInOneVisit) {
    for (const char* type : {"pirate", "pirate", "chef", "chef"}) builder->TrophiesService().IncrementLevelTrophy(type);
    builder->UnlockService().QueueLocationUnlock("sweets");
    hammers = 3;

    ASSERT_TRUE(builder->TryShowUnlock());
    EXPECT_THROW(builder->StartFreeLook(), InvalidOperation);
    EXPECT_EQ(DismissTrophy(), "TROPHY UPGRADE");
    EXPECT_EQ(DismissTrophy(), "PIRATE TROPHY") << "it has only one level";
    EXPECT_TRUE(Shows("Terrace/Pirate/Target"));
    EXPECT_FALSE(Shows("Terrace/Diamond/Target"));
    EXPECT_FALSE(Preferences::Has("builder_location_queued_sweets"));
    Continue();

    const auto looks = WaitForLooks();
    ASSERT_EQ(looks.size(), 3u);
    looks[0]->GetBelow<Button>()->Click();
    app.StepFor(0.4f);
    looks[1]->SelectClick.Raise(*looks[1]);
    app.StepFor(0.4f);
    looks[1]->GetHammersButton()->Click();
    looks[2]->GetRewardedVideoButton()->OnSingleRewardedVideoButtonShow.Raise(AdActionResultType::Success);
    EXPECT_EQ(hammers, 1) << "a video that ends late buys nothing";
    EXPECT_TRUE(Shows("Entrance/Carousel/Looks/Second"));
    EXPECT_FALSE(Shows("Entrance/Carousel/Looks/First"));
    Continue();

    EXPECT_EQ(diary, "shown trophy trophy sweets carousel look:Carousel over exit ");
    EXPECT_FALSE(Shows("Entrance"));
}

TEST_F(BuilderTest, AnItemOpensItsLocationAndAVideoBuildsItOnlyWhenWatched) {
    builder->UnlockService().UnlockItem("carousel", "first");
    diary.clear();
    hammers = 4;
    ASSERT_TRUE(builder->TryShowUnlock());
    const auto video = WaitForLooks().at(2)->GetRewardedVideoButton();
    EXPECT_TRUE(Shows("Shore/Scenery_initial/Lighthouse"));

    video->OnSingleRewardedVideoButtonShow.Raise(AdActionResultType::Skip);
    EXPECT_TRUE(Shows("Shore/Scenery_initial/SwingShip/Looks/Third_ads"));
    EXPECT_EQ(hammers, 4);
    video->OnSingleRewardedVideoButtonShow.Raise(AdActionResultType::Success);
    EXPECT_EQ(hammers, 0);
    EXPECT_EQ(diary, "shown shore builder_ship_third ship look:Carousel ");
}

TEST_F(BuilderTest, AVisitThatIsCutShortLeavesThePooledScreenAndTheParkInOrder) {
    hammers = 2;
    builder->TryShowUnlock();
    WaitForLooks();
    builder->HideBuilder();  // the same is offered anew
    EXPECT_FALSE(SceneObject::FindFirst<BuilderVariantCell>()) << "it could be bought twice";
    hammers = 0;
    builder->HideBuilder();

    builder->UnlockService().QueueLocationUnlock("shore");
    builder->TryShowUnlock();
    app.StepFor(0.3f);
    builder->HideBuilder();

    builder->StartFreeLook();
    EXPECT_FALSE(SceneObject::FindFirst<BuilderVariantCell>());
    EXPECT_TRUE(Shows("Shore/Scenery_initial"));
    EXPECT_FALSE(Shows("Shore/Locked"));
}

TEST_F(BuilderTest, DecorationsAreListedByStatusOnEveryVisitAndNewOnesAreMarked) {
    const auto listed = [] {
        std::string statuses;
        for (const auto* cell : SceneObject::Find("Decorations")->GetAllBelow<DecorCell>(true))
            statuses += NameOf(cell->Status())[0];
        return statuses;
    };
    const auto lookAround = [this] {
        builder->HideBuilder();
        builder->StartFreeLook();
        app.Step();
    };
    const BuilderDecorService* beforeThePark = &builder->DecorService();
    lookAround();
    EXPECT_EQ(&builder->DecorService(), beforeThePark) << "a game may keep it";
    EXPECT_EQ(listed(), "IIILL");
    EXPECT_FALSE(builder->DecorService().IsNewObjects());

    DecorCell& garden = *SceneObject::Find("Decorations")->GetBelow<DecorCell>();
    for (int piece = 0; piece < 4; ++piece) garden.OpenItem({});
    EXPECT_EQ(Preferences::GetInt("entrance_decor_garden_3"), 1);
    lookAround();
    EXPECT_EQ(listed(), "IICLL");

    builder->HideBuilder();
    builder->UnlockService().QueueLocationUnlock("shore");
    builder->TryShowUnlock();
    EXPECT_FALSE(SceneObject::Find("Decorations")) << "not during a show";
    Continue();
    EXPECT_TRUE(builder->DecorService().IsNewObjects());
    lookAround();
    EXPECT_EQ(listed(), "IIICL");
    EXPECT_FALSE(builder->DecorService().IsNewObjects());
}

TEST_F(BuilderTest, ATapZoomsInAndTeachesItAndTheParkFollowsADragHoweverTheCameraIsTurned) {
    builder->UnlockService().UnlockItem("carousel", "first");
    builder->StartFreeLook();
    app.StepFor(0.1f);
    Transform& rig = CameraExtension::GetOrAddShakesContainer(Lens()).ShakesRoot();
    EXPECT_EQ(rig.Parent(), &BuilderController::Instance()->Pose());
    const float height = rig.Position().y;

    Tap(Vector2(Lens().WorldToScreen(InPark("Entrance/Carousel").Position() + Direction::Up)));
    EXPECT_LT(glm::distance(rig.Position(), InPark("Entrance/Carousel/Camera").Position()), 0.01f);
    EXPECT_EQ(Preferences::GetInt(BuilderService::TutorialShowedPrefsKey), 1);
    Tap({400, 700});
    EXPECT_NEAR(rig.Position().y, height, 0.01f);

    rig.SetRotation(glm::angleAxis(glm::radians(90.0f), Direction::Up) * rig.Rotation());  // it looks along x now
    const auto& scroll = *rig.GetAbove<BuilderCameraScrollController>();
    const float width = BuilderService::BuilderData().ScrollData().WidthSensitivity();
    EXPECT_LT(glm::distance(scroll.GetDeltaMove({1, 0}), Vector3(0, 0, width)), 0.01f);
    EXPECT_LT(glm::distance(scroll.GetDeltaMove({0, Lens().Aspect()}), Vector3(-width, 0, 0)), 0.01f);
}

TEST_F(BuilderTest, AShotShakesTheCameraInsideItsRootAlsoWhileTimeStandsStill) {
    builder->StartFreeLook();
    CameraShakesContainer& shakes = CameraExtension::GetOrAddShakesContainer(Lens());
    const Vector3 rest = shakes.ShakesRoot().Position();
    InPark("Fort/Land/Cannon").Get<Cannon>()->Animation().PlayShotAnimations([&] {
        Time::SetScale(0);
        shakes.BeginInfiniteShake(0.5f, Vector3(1), 10, 90);
        shakes.Punch(0.1f, Vector3(1), 1, 0);  // which would end it
    });
    app.StepFor(1.5f);
    EXPECT_EQ(InPark("Fort/Land/Cannon/Yaw/Side/Pitch/Bang").ChildCount(), 1u);
    const Vector3 before = Lens().Pose().LocalPosition();
    app.StepFor(0.1f);
    EXPECT_NE(Lens().Pose().LocalPosition(), before);
    EXPECT_EQ(shakes.ShakesRoot().Position(), rest);

    shakes.EndInfiniteShake();
    app.StepFor(0.1f);
    EXPECT_EQ(Lens().Pose().LocalPosition(), Vector3(0));
}

TEST_F(BuilderTest, TheDataAndTheParkAgree) {
    const BuilderData& data = BuilderService::BuilderData();
    Preferences::SetInt("trophy_chef_in_lobby", 9);  // more than there are
    builder->StartFreeLook();

    std::vector<ItemData> items = data.ItemsUnlockOrder();
    for (const ItemData& item : items) {
        EXPECT_TRUE(ItemData::ValidateVariants(item.Variants())) << item.Id();
        const ItemGroup& group = *BuilderController::Instance()->QueryItem(item.Id()).value().itemGroup;
        ASSERT_EQ(group.GetCount(), item.Variants().size()) << item.Id();
        for (size_t i = 0; i < group.GetCount(); ++i) {
            EXPECT_EQ(group.Variants()[i].variantId, item.Variants()[i].VariantId()) << item.Id();
            EXPECT_EQ(group.GetUnlockType(i), item.Variants()[i].UnlockType()) << item.Id();
        }
    }
    const TrophiesService& trophies = builder->TrophiesService();
    for (const std::string& type : data.TrophyTypes()) {
        const int highest = trophies.GetMaxLevel(type);
        for (int level = 0; level <= highest + 1; ++level) {
            EXPECT_EQ(trophies.GetTemplateTrophy(type, level) != nullptr, level >= 1 && level <= highest)
                << type << level;
        }
    }

    const std::vector<std::string> locations = LocationController::GetAllLocationIds();
    for (const LocationController* location : SceneObject::FindAll<LocationController>(true)) {
        EXPECT_EQ(std::ranges::count(locations, location->LocationId()), 1) << location->LocationId();
    }
    for (const std::string& shape : ItemGroupVfxAnchor::AllFxList()) {
        for (const ItemGroupVfxType type : {ItemGroupVfxType::Spot, ItemGroupVfxType::Switch, ItemGroupVfxType::Get}) {
            EXPECT_TRUE(BuilderVfxData::Instance().Get(shape, type)) << shape << NameOf(type);
        }
    }

    EXPECT_TRUE(BuilderData::CheckItemsOrderDuplicates(items));
    items.push_back(items.front());
    EXPECT_FALSE(BuilderData::CheckItemsOrderDuplicates(items));
    EXPECT_FALSE(ItemData::ValidateVariants({}));
}

}  // namespace
}  // namespace Kit::Builder
