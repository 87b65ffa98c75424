/*
 * Checks how the device's identifiers and settings are found, kept and overridden, on the
 * OnDesktop fixture. Values come in through the pretended platform answers of Application or
 * through files in the test folder, and then the services are asked for them. Where a value must
 * outlast a run, the test changes its source and restarts before asking again.
 */
#include "OnDesktop.h"
#include "device/ServerSettings.h"
#include "device/TargetSettings.h"
#include "device/identity/AdvertisingIdentifierService.h"
#include "device/identity/DeviceInfo.h"
#include "engine/app/Application.h"
#include "engine/core/Log.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using namespace Tambrel;

using Identity = OnDesktop;

TEST_F(Identity, TheAdvertisingIdentifierIsCachedUntilItIsReset) {
    const std::string own = *Application::AdvertisingId(), zeros = "00000000-0000-0000-0000-000000000000";
    for (const AndroidTarget store : {AndroidTarget::Amazon, AndroidTarget::Huawei, AndroidTarget::Samsung}) {
        // Of these three stores just Amazon yields the platform's identifier; the others get the
        // one made of zeros.
        EXPECT_EQ(AdvertisingIdentifierService(store).GetAdvertisingIdentifierAsync().Result(),
                  store == AndroidTarget::Amazon ? own : zeros);
    }
    AdvertisingIdentifierService service;
    EXPECT_EQ(service.GetAdvertisingIdentifierAsync().Result(), own);
    Application::RefuseAdvertisingId(true);
    EXPECT_EQ(service.GetAdvertisingIdentifierAsync().Result(), own);
    // The second argument drops the cached value, so the refusal, which the call before didn't
    // notice, now gives zeros.
    EXPECT_EQ(service.GetAdvertisingIdentifierAsync(250, true).Result(), zeros);

    Application::RefuseAdvertisingId(false);
    Application::PretendAdvertisingRequests(true);
    const Task<std::string> fromEngine = service.GetAdvertisingIdentifierAsync(250, true);
    // The limit is 250 milliseconds: at 0.2 seconds the task still waits, at 0.3 it is over.
    runtime->StepFor(0.2f);
    EXPECT_FALSE(fromEngine.IsOver());
    runtime->StepFor(0.1f);
    EXPECT_EQ(fromEngine.Result(), own);
}

TEST_F(Identity, TheDeviceIdIsMadeOnceFromTheUuidInLowerCaseAndTheSalt) {
    folder.Write("device-id", "AB");
    folder.Write("settings/DeviceSettings.yaml", "deviceIdHashSalt: c");
    // "AB" in lower case with the salt "c" behind it is "abc", whose SHA-1 this is.
    const std::string sha1OfAbc = "a9993e364706816aba3e25717850c26c9cd0d89d";
    EXPECT_EQ(DeviceInfo::RequestDeviceIdAsync().Result(), sha1OfAbc);
    EXPECT_NE(DeviceInfo::OperationSystemVersion(), "");
    // The source changes, but the stored result must win after the restart.
    folder.Write("device-id", "another");
    Restart();
    EXPECT_EQ(DeviceInfo::RequestDeviceIdAsync().Result(), sha1OfAbc);
}

TEST_F(Identity, ThePlayersSettingsHoldOverTheShippedOnesFieldByField) {
    const LogCapture log;
    // The version must stay text: read as a number, 1.10 would turn into 1.1. The unknown field is
    // reported and doesn't spoil its neighbours.
    folder.Write("settings/TargetSettings.yaml", "androidSettings: {versionName: 1.10}\nmisspelt: 1");
    folder.Write("settings/ServerSettings.yaml", "storePage: [");
    folder.Write("settings/ServerSettngs.yaml", "storePage: lost");
    EXPECT_THROW(Scene::Load("Nowhere"), InvalidOperation);
    EXPECT_TRUE(log.Contains("ServerSettngs.yaml isn't read"));
    EXPECT_EQ(log.Count(LogLevel::Warning), 1);
    EXPECT_TRUE(log.Contains("TargetSettings.yaml, misspelt"));  // before anybody asks for them
    EXPECT_TRUE(log.Contains("ServerSettings.yaml: "));
    EXPECT_EQ(TargetSettings::VersionName(), "1.10");
    // Fields that the file leaves out keep their shipped values.
    EXPECT_EQ(TargetSettings::ApplicationName() + " of " + TargetSettings::ApplicationCompany(), "Tambrel of Tambrel");
    EXPECT_EQ(ServerSettings::Instance().storePage, "");
}
