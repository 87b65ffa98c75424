/*
 * Checks the services that run while the game starts: the update check, the remote switch, the
 * popups, the rotation lock and the splash. The tests write settings, let a TestServer play the
 * store and register A/B values, then run a service through Start until it reports an outcome or
 * shows a dialog. What the player would see is read through Choices and answered through Choose.
 * The settings must be on disk before Restart, and the A/B values are registered after it.
 */
#include "OnDesktop.h"
#include "TestServer.h"
#include "device/activity/SystemPopupService.h"
#include "device/launch/AndroidAutoRotationLock.h"
#include "device/launch/InAppUpdateChecker.h"
#include "device/launch/RemoteAvailabilityService.h"
#include "device/splash/PlatformSplash.h"
#include "device/splash/SplashHelper.h"
#include "engine/bridge/JavaMachine.h"
#include "engine/core/Log.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/tasks/MainThread.h"
#include "framework/services/Services.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using namespace Tambrel;

namespace {

// Has the values that it was given, and like the real one raises an error for all others.
struct GivenAbTests final : IAbTestService {
    // Values are found by the address of their class. A class that wasn't given raises an error in
    // At, which the test without RemoteAvailabilityAbTestData relies on.
    IAbTestData& GetTestData(const Class& type) override { return *data.At(&type); }
    AbTestsData& TestsData() override { return data; }

    bool IsReady() const override { return true; }
    void SetTestsData(std::shared_ptr<AbTestsData>) override {}
    std::string CurrentGroupName() const override { return {}; }
    std::string GetDefaultGroupName() const override { return {}; }
    bool ShouldUseTestUrl() const override { return false; }
    void SetShouldUseTestUrl(bool) override {}
    std::shared_ptr<IAbTestManifestModel> RemoteManifestModel() const override { return nullptr; }
    std::shared_ptr<IAbTestServiceData> LoadServiceData() override { return nullptr; }
    void SetManifest(const IAbTestManifestModel&, const std::string&, const Json&,
                     std::optional<std::string>) override {}
    void ResetAbTestData() override {}

    AbTestsData data;
};

struct LaunchChecks : OnDesktop {
    using Labels = std::optional<std::vector<std::string>>;

    template <class T>
    T& GiveAbData() {
        // The service shares the values with the returned reference, so a test can go on changing
        // them after they are registered, until the service starts.
        const auto service = std::make_shared<GivenAbTests>();
        const auto values = std::make_shared<T>();
        service->data[&ClassOf<T>()] = values;
        Services::CreateServiceSingleton<IAbTestService>(service);
        return *values;
    }

    // Until it has ended or shows a dialog.
    void Start(IInitializableService& service) {
        // One test may start several services. An outcome left over from the last would end the
        // wait below at once.
        outcome.reset();
        const auto complete = [this] {
            EXPECT_TRUE(MainThread::IsHere());
            outcome = InitializationStatus::Success;
        };
        service.InitializeService(Services::Container(), complete,
                                  [this](IInitializableService&, InitializationStatus status) { outcome = status; });
        // A service that asks the player something has no outcome yet, so a dialog ends the wait
        // as well.
        ASSERT_TRUE(StepUntil(*runtime, [this] { return outcome || Choices(); }));
        Settle();
    }

    // A new run of version 1.2.3, with a store that tells of this one.
    InAppUpdateAbTestData& OpenStore(const std::string& version, int status = 200) {
        // The wanted version is the one in the first brackets. The byte that isn't valid UTF-8,
        // the 9.9.9 before it and the 8.8.8 after it are there to mislead a careless search:
        // taking either number would offer an update even to a player who is up to date.
        server.Answer("/store/apps/details", status, "\xFF 9.9.9 [[[\"" + version + "\"]],[[[\"8.8.8\"]]");
        folder.Write("settings/ServerSettings.yaml", "storePage: " + server.Address());
        folder.Write("settings/TargetSettings.yaml",
                     "androidSettings: {versionName: 1.2.3, applicationIdentifier: a.b}");
        Restart();
        // Comes after the restart, and a test that wants no network has to change it after
        // OpenStore.
        Application::PretendReachability(Engine::Reachability::Carrier);
        return GiveAbData<InAppUpdateAbTestData>();
    }

    // The labels are compared in this order. A forced update differs from a soft one in having no
    // way to put it off.
    const Labels soft{{"Update now", "Remind later"}}, forced{{"Update now"}};
    const LogCapture log;
    TestServer server;
    // Empty for as long as the service is still at work or waits for the player.
    std::optional<InitializationStatus> outcome;
};

}  // namespace

TEST_F(LaunchChecks, WhichUpdateIsAskedFor) {
    struct Case {
        const char* name;
        const char* inStore;
        int status;
        std::optional<std::string> forcedVersion;
        bool isSoftEnabled;
        Labels dialog;
    };
    // The running version is 1.2.3. Versions are compared number by number, so 1.10.0 is newer,
    // though as text it would sort lower. A demand for 1.3.0 forces nothing while the store has
    // just 1.2.9, and the soft offer takes its place. A demand equal to the running version, or
    // one that can't be read as a version, is no demand.
    const Case cases[] = {
        {"up to date", "1.2.3", 200, {}, true, {}},
        {"newer, but not offered", "1.10.0", 200, {}, false, {}},
        {"newer", "1.10.0", 200, {}, true, soft},
        {"demanded", "1.3.0", 200, "1.3.0", true, forced},
        {"demanded, but not in the store yet", "1.2.9", 200, "1.3.0", true, soft},
        {"the demanded one is running", "1.3.0", 200, "1.2.3", false, {}},
        {"a demand that is no version", "1.3.0", 200, "soon", false, {}},
        {"the store is broken", "1.3.0", 500, "1.3.0", true, {}},
    };
    for (const Case& c : cases) {
        InAppUpdateAbTestData& values = OpenStore(c.inStore, c.status);
        values.ForcedUpdateVersion = c.forcedVersion;
        values.IsSoftUpdateEnabled = c.isSoftEnabled;
        // A stored date of an earlier offer would keep the soft dialog away.
        CustomPrefs::DeleteAll();
        InAppUpdateChecker checker;
        Start(checker);
        EXPECT_EQ(Choices(), c.dialog) << c.name;
        // The start goes on at once when there is no dialog, and has to wait when there is one.
        EXPECT_EQ(outcome == InitializationStatus::Success, !c.dialog) << c.name;
    }
    EXPECT_EQ(server.Requests().at(0).target, "/store/apps/details?id=a.b&hl=en");
}

TEST_F(LaunchChecks, ASoftUpdateIsLeftOnlyByPuttingItOffAndComesBackAfterAWeek) {
    using std::chrono::hours;
    for (const hours ago : {hours(7 * 24 - 2), hours(7 * 24 + 2), hours(-365 * 24)}) {  // the last by a wrong clock
        OpenStore("1.3.0").IsSoftUpdateEnabled = true;
        CustomPrefs::SetDateTime("lastSoftUpdateDate", DateTime::Now() - ago);
        InAppUpdateChecker checker;
        Start(checker);
        // A week is 168 hours: after 166 the offer stays away, after 170 it is back. A date in the
        // future counts as expired too, or a clock once set wrong would silence the offer for a
        // year.
        ASSERT_EQ(Choices().has_value(), ago != hours(7 * 24 - 2));
        if (!Choices()) continue;

        Choose("Update now");
        EXPECT_EQ(Application::LastOpenedAddress(), server / "/store/apps/details?id=a.b");
        // Opening the store doesn't end the check: the dialog stays, and the next line can still
        // choose from it.
        EXPECT_FALSE(outcome);
        Choose("Remind later");
        EXPECT_EQ(outcome, InitializationStatus::Success);
        // Putting it off stores the present time, which begins a new week.
        EXPECT_LT(DateTime::Now() - CustomPrefs::GetDateTime("lastSoftUpdateDate"), hours(2));
    }
}

TEST_F(LaunchChecks, WithoutAStoreANetworkOrAbValuesTheGameStartsAtOnce) {
    bool mayGoOn = false;
    // No settings for a store are written yet. The answer must come within the call itself, as
    // nothing steps the runtime before it is checked.
    InAppUpdateChecker().CheckForUpdates([&](bool may) { mayGoOn = may; });
    EXPECT_TRUE(mayGoOn);

    OpenStore("1.3.0").ForcedUpdateVersion = "1.3.0";
    // Even a forced update doesn't hold up a player who is offline, and the store isn't asked.
    Application::PretendReachability(Engine::Reachability::None);
    InAppUpdateChecker offline;
    Start(offline);
    EXPECT_EQ(outcome, InitializationStatus::Success);
    EXPECT_TRUE(server.Requests().empty());

    // The registered service has values for the update check alone, so asking for these raises an
    // error. It is logged and the start still succeeds.
    RemoteAvailabilityService withoutItsValues;
    Start(withoutItsValues);
    EXPECT_EQ(outcome, InitializationStatus::Success);
    EXPECT_TRUE(log.Contains("without RemoteAvailabilityAbTestData"));
}

TEST_F(LaunchChecks, AGameThatIsSwitchedOffSaysSoAndFails) {
    // The popups must be started and registered first, as the availability service shows its
    // message through them.
    const auto popups = std::make_shared<SystemPopupService>();
    Start(*popups);
    Services::CreateServiceSingleton<ISystemPopupService>(popups);
    GiveAbData<RemoteAvailabilityAbTestData>().IsApplicationEnabled = false;
    RemoteAvailabilityService service;
    Start(service);
    EXPECT_EQ(outcome, InitializationStatus::Failed);
    // A list that is there but empty means a dialog without buttons; no dialog at all would be an
    // empty optional.
    ASSERT_THAT(Choices(), testing::Optional(testing::IsEmpty()));
    EXPECT_EQ(Desktop::SystemDialog::Topmost()->Shown().message, "Sorry, this game is unavailable in your country");
    // The message is expected to stay on the screen after this call and after the two popups
    // below, whose callbacks fail the test if they run.
    popups->HidePopupWithoutButtons();
    const auto answered = [] { FAIL() << "this platform shows no others"; };
    popups->ShowPopUp("News", "Read on", "OK", answered);
    popups->ShowPopUpWithTwoButtons("News", "Read on", "Yes", "No", answered, answered, true);
    Settle();
    EXPECT_THAT(Choices(), testing::Optional(testing::IsEmpty()));
}

TEST_F(LaunchChecks, TheScreenTurnsOnlyWhileTheSystemAllowsIt) {
    AndroidAutoRotationLockService service;
    Start(service);
    // With the rotation that the game starts with, the service makes no object.
    EXPECT_FALSE(SceneObject::Find("AndroidAutoRotationLock"));

    const ScreenRotation twoWays{.portrait = true, .landscapeLeft = true};
    Application::SetRotation(twoWays);
    Start(service);
    // Until the system setting is there to allow turning, the two ways are narrowed to this one
    // rotation.
    EXPECT_EQ(Application::Rotation(), ScreenRotation{.portrait = false});
    // From here the system answers 1 to whatever setting is asked for. The service asks again when
    // the game regains focus, and then restores the rotation that it had found.
    JavaMachine::Define(
        JavaMembers("android.provider.Settings$System").Method("getInt", [](JavaReference, std::string) { return 1; }));
    Scene::RunFocus(true);
    EXPECT_EQ(Application::Rotation(), twoWays);
}

TEST_F(LaunchChecks, TheSplashIsSizedByItsMode) {  // for a screen of 1080 x 1920
    struct Case {
        Vector2 picture;
        int mode;
        Vector2 shown;
    };
    // Mode 0 shrinks a picture that is too large and leaves a small one alone. Mode 1 scales by
    // the smaller ratio, so that all of it fits: 1080 / 540 is 2, which gives 1080. Mode 2 takes
    // the larger ratio, 1920 / 540, and fills the screen, running over its width.
    const Case cases[] = {
        {{2160, 3840}, 0, {1080, 1920}},
        {{540, 540}, 0, {540, 540}},
        {{540, 540}, 1, {1080, 1080}},
        {{540, 540}, 2, {1920, 1920}},
    };
    for (const Case& c : cases)
        EXPECT_EQ(SplashHelperUtility::CalculateSplashSize(c.picture, c.mode), c.shown) << c.mode;
    EXPECT_THROW(SplashHelperUtility::CalculateSplashSize({1, 1}, 3), NotImplemented);
    EXPECT_THROW(SplashHelperDummy().LoadSplash(), NotImplemented);
    EXPECT_THROW(SplashHelperDummy().SplashSize(), NotImplemented);
    EXPECT_THROW(SplashHelperDummy().UnloadSplash(nullptr), NotImplemented);

    SplashHelper helper;
    const std::shared_ptr<Picture> splash = helper.LoadSplash();
    ASSERT_TRUE(splash);
    EXPECT_FALSE(splash->Pixels().empty());
    EXPECT_EQ(helper.SplashSize(), Vector2(1080, 1920));

    EXPECT_EQ(PlatformSplash("", "Small", 640, 960, 0, PlatformSplashOrientation::Portrait).ToString(),
              "Small (640x960, Portrait)");
    // Without a size the brackets are left out, but the space after the name remains.
    EXPECT_EQ(PlatformSplash("", "Any", 0).ToString(), "Any ");
}
