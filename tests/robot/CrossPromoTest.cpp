#include "PromoServer.h"
#include "TestFolder.h"
#include "ads/crosspromo/CrossPromoService.h"
#include "ads/crosspromo/views/InGameVideoViewController.h"
#include "ads/crosspromo/views/InterstitialViewControllerBase.h"
#include "engine/canvas/RawImage.h"
#include "engine/core/Log.h"
#include "engine/drawing/Picture.h"
#include "engine/loop/Time.h"
#include "engine/webview/WebView.h"
#include "framework/services/Services.h"
#include "game/flow/GameManager.h"
#include "game/services/ads/CustomAdvertisingAbTestData.h"
#include "robot/Robot.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;
using CrossPromo::AdType;
using CrossPromo::CrossPromoService;

namespace {

// The real game, pointed at a server by the files in the player's folder.
struct PromotingGame : testing::Test {
    void Start(const std::string& endpoint, const std::string& secretKey) {
        save.Write("settings/InternalSettings.yaml", "endpoint: " + endpoint);
        save.Write("settings/CrossPromoSettings.yaml",
                   "androidSettings: {AppId: tambrel, SecretKey: '" + secretKey + "'}");
        robot.reset();
        robot.emplace(
            RobotOptions{.order = "a1s", .pictures = testing::TempDir(), .width = 540, .height = 960, .save = save});
        Do("wait 1");
    }
    void Do(const std::string& script) { ASSERT_TRUE(robot->Play(ReadRobotScript(script))) << script; }

    // A level may end in the shop.
    void GoToNextLevel() {
        GameManager::Instance()->RequestGameState(GameStateType::Grinding);
        Do("wait 1.5");
    }

    // For what a server or a browser does, in their own time.
    bool Await(const std::function<bool()>& hasHappened) {
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(120);
        while (!hasHappened() && std::chrono::steady_clock::now() < end) {
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
            Do("wait 0.02");
        }
        return hasHappened();
    }

    // Takes the picture, and says whether it has the violet sky of Wobble Pips at this point, from the top left.
    bool ShowsPips(const std::string& picture, int x, int y) {
        Do("picture " + picture);
        const auto taken = Picture::FromFile(testing::TempDir() + "/" + picture + ".png");
        const uint8_t* pixel = &taken->Pixels().at(static_cast<size_t>((959 - y) * 540 + x) * 4);
        return pixel[2] > 230 && pixel[0] > 130 && pixel[0] < 200 && pixel[1] < pixel[0];
    }

    TestFolder save;
    std::optional<Robot> robot;
};

}  // namespace

TEST_F(PromotingGame, FromTheServersAnswerToTheStore) {
    PromoServer server;
    const Json pips = server.Promotion("Wobble Pips", {"Portrait.mp4", "Playable.html", "EndCard.jpg"});
    server.Promote({pips}, {pips});
    const int errorsBefore = Log::ErrorCount();
    Start(server / "/api", PromoServer::secretKey);
    CrossPromoService& service = CrossPromoService::Instance();
    ASSERT_TRUE(Await(
        [&] { return service.IsAdAvailable(AdType::Interstitial) && service.IsAdAvailable(AdType::InGameVideo); }));
    EXPECT_EQ(server.Requests().at(0).parameters.find("campaign")->second, "organic");

    Do("picture promo-window-shooting after CannonLoaded 0.5\nlevels 1");
    GoToNextLevel();
    ASSERT_TRUE(Ref(SceneObject::FindFirst<CrossPromo::InGameVideoViewController>())->IsPlaying());
    EXPECT_TRUE(ShowsPips("promo-window", 100, 494));

    // The very next interstitial is to be a promotion.
    IAbTestService& values = *Services::AbTestService();
    values.GetTestData<CrossPromo::CrossPromoAbTestData>().xPromoFirstInterstitialShowNumber = 1;
    values.GetTestData<CrossPromo::CrossPromoAbTestData>().xPromoIntersititalPresentationOffset = 1;
    values.GetTestData<CustomAdvertisingAbTestData>().minLevelForInterstitialShowing = 0;
    values.GetTestData<CustomAdvertisingAbTestData>().delayBetweenInterstitials = 0;
    Do("ads by hand");
    std::optional<AdActionResultType> result;
    Services::AdvertisingManager()->TryShowAdByModule(AdModule::Interstitial, AdPlacementType::DefaultPlacement,
                                                      [&](AdActionResultType how) { result = how; });
    Do("wait 1.4");
    EXPECT_TRUE(ShowsPips("promo-video", 20, 20));
    EXPECT_EQ(Time::Delta(), 0) << "the game stands still";

    Do("wait 3\ntap \"PromoSkip\"");
    const Ref page(SceneObject::FindFirst<WebView>());
    ASSERT_TRUE(Await([&] { return page->IsShown() && page->Get<RawImage>()->Texture()->Width() > 1; }));
    Do("wait 0.2");
    EXPECT_TRUE(Await([&] { return ShowsPips("promo-playable", 20, 20); }));

    // The third tap pops the pip.
    Do("tap 540 1150\ntap 540 1150\ntap 540 1150");
    ASSERT_TRUE(Await([&] { return !page; }));
    EXPECT_TRUE(ShowsPips("promo-end-card", 20, 20));
    EXPECT_FALSE(result);

    Do("tap 540 1690\nwait 0.5");
    EXPECT_EQ(Application::LastOpenedAddress(), "market://details?id=example.pips");
    EXPECT_EQ(result, AdActionResultType::Success);
    EXPECT_GT(Time::Delta(), 0);

    Do("ads by themselves\nlevels 1");
    EXPECT_EQ(server.CountOf("/art/Portrait.mp4"), 1);
    EXPECT_EQ(robot->StuckCount(), 0);
    EXPECT_EQ(Log::ErrorCount(), errorsBefore);
}

TEST_F(PromotingGame, WithoutAServerOrWithoutCredentialsNothingIsPromotedAndNothingWaits) {
    const std::string gone = TestServer() / "/api";
    for (const std::string secretKey : {"a key", ""}) {
        const LogCapture log;
        Start(gone, secretKey);
        EXPECT_EQ(GameManager::Instance()->GameState(), GameStateType::Grinding);
        EXPECT_EQ(log.Contains("SecretKey is null or empty."), secretKey.empty());
        Do("levels 1");
        GoToNextLevel();
        EXPECT_FALSE(Ref(SceneObject::FindFirst<CrossPromo::InGameVideoViewController>())->IsVisible());
    }
}
