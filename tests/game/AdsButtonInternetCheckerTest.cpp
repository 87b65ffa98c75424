#include "TestFolder.h"
#include "app/App.h"
#include "device/network/Reachability.h"
#include "engine/canvas/Button.h"
#include "engine/core/Log.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"
#include "ui/framework/buttons/AdsButtonInternetChecker.h"

#include <gtest/gtest.h>

#include <thread>

using namespace Engine;

namespace {

struct NetworkPlugIn : Tambrel::Reachability {
    static void Says(Tambrel::NetworkStatus status) { std::thread(&Report, status).join(); }
};

}  // namespace

TEST(AdsButtonInternetChecker, FollowsTheNetworkOnTheMainThread) {
    const TestFolder folder;
    folder.Write("Offer.yaml", R"(
components:
- RectTransform
- Button
- class: AdsButtonInternetChecker
  adsButton: .
  availableInternetIcon: Online
  unavailableInternetIcon: Offline
  adsVisualButtonContainer: Video
  downloadingAdsVisualButtonContainer: Loading
children: [{name: Online}, {name: Offline}, {name: Video}, {name: Loading}]
)");
    Tambrel::App app;
    Resources::SetRoot(folder);
    SceneObject& offer = Instantiate(Resources::Load<Template>("Offer")->Root());
    const Button& button = *offer.Get<Button>();
    NetworkPlugIn::Says(Tambrel::NetworkStatus::ReachableViaWwan);
    app.Step();
    EXPECT_TRUE(button.isInteractable);

    NetworkPlugIn::Says(Tambrel::NetworkStatus::NotReachable);
    EXPECT_TRUE(button.isInteractable) << "not from that thread";
    app.Step();
    EXPECT_FALSE(button.isInteractable);
    EXPECT_TRUE(offer.Pose().Find("Offline")->Owner().IsActive());

    for (const bool isLoading : {true, false}) {
        offer.Get<Tambrel::AdsButtonInternetChecker>()->SetDownloadingVideoState(isLoading);
        EXPECT_EQ(button.isInteractable, !isLoading);
        EXPECT_EQ(offer.Pose().Find("Loading")->Owner().IsActive(), isLoading);
        EXPECT_EQ(offer.Pose().Find("Video")->Owner().IsActive(), !isLoading);
    }

    const LogCapture log;
    NetworkPlugIn::Says(Tambrel::NetworkStatus::ReachableViaWiFi);
    offer.DestroyNow();  // with the news on its way
    app.Step();
    EXPECT_EQ(log.Count(LogLevel::Error), 0);
}
