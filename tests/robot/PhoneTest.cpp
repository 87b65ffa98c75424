#include "TestFolder.h"
#include "TestServer.h"
#include "device/activity/XqActivity.h"
#include "device/activity/XqApplicationStateRegister.h"
#include "device/network/ReachabilityHandler.h"
#include "robot/Robot.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Tambrel;

TEST(RobotsPhone, LosesItsNetworkGoesToTheBackgroundAndAnswersDialogs) {
    const TestFolder folder;
    std::vector<std::string> heard;
    Robot robot({.pictures = folder, .width = 540, .height = 960});
    ASSERT_TRUE(robot.Play(ReadRobotScript("network off\nwait 0.1")));
    EXPECT_EQ(ReachabilityHandler::Instance().NetworkStatus(), NetworkStatus::NotReachable);

    const Subscription listening = XqApplicationStateRegister::OnApplicationEnteredBackground().Subscribe(
        [&](bool entered) { heard.emplace_back(entered ? "left" : "back"); });
    using Index = XqAndroidButtonOnPopup::ButtonIndex;
    XqActivity::ShowPopup("Title", "Message", false,
                          {{"Update now", [&] { heard.emplace_back("now"); }, Index::Positive},
                           {"Remind later", [&] { heard.emplace_back("later"); }, Index::Neutral}});
    EXPECT_TRUE(robot.Play(ReadRobotScript("answer \"Remind later\"\nbackground\nforeground\nnetwork wifi\nwait 0.1")));
    EXPECT_THAT(heard, testing::ElementsAre("later", "left", "back"));
    EXPECT_EQ(ReachabilityHandler::Instance().NetworkStatus(), NetworkStatus::ReachableViaWiFi);
}

TEST(RobotsPhone, WaitsInRealTimeWhileAServerIsSilent) {
    TestServer server;
    const TestFolder folder;
    server.StaySilent("/silent");
    Robot robot({.pictures = folder, .width = 540, .height = 960});
    robot.Play(ReadRobotScript("wait 0.1"));

    WebRequest request = WebRequest::Get(server / "/silent");
    request.Send();
    const auto start = std::chrono::steady_clock::now();
    robot.Play(ReadRobotScript("wait 0.5"));
    EXPECT_GE(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(490));
}
