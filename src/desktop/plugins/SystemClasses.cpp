// What the game asks the phone's system and the utilities plug-in, answered for this machine.
#include "desktop/plugins/Plugins.h"
#include "engine/app/Application.h"
#include "engine/bridge/JavaMachine.h"

#include <sys/utsname.h>

using namespace Engine;

namespace Desktop {

namespace {

std::string SystemRelease() {
    utsname system{};
    uname(&system);
    const std::string release = system.release;
    return release.substr(0, release.find_first_not_of("0123456789."));
}

void DefineUtilities() {
    JavaMembers plugin("com.xqlibset.Utilities.Utilities");
    // Phones hand out zeros for a player who refuses to be known.
    const auto advertisingId = [] {
        return Application::AdvertisingId().value_or("00000000-0000-0000-0000-000000000000");
    };
    plugin.Method("UtilitiesGetGooglePlayAdvertisingId", advertisingId);
    plugin.Method("UtilitiesGetAmazonAdvertisingId", advertisingId);
    plugin.Method("UtilitiesGetMetaDataInt", [](const std::string& key) {
        return key == ApplicationInfo::splashModeKey ? Application::Info().splashMode : 0;
    });
    JavaMachine::Define(std::move(plugin));
}

void DefineSystemSettings() {
    const auto resolver = std::make_shared<JavaMembers>("android.content.ContentResolver");
    const auto activity = std::make_shared<JavaMembers>("android.app.Activity");
    activity->Method("getContentResolver", [resolver] { return resolver; });
    JavaMachine::Define(JavaMembers(JavaClass::player).Field("currentActivity", activity));

    JavaMembers settings("android.provider.Settings$System");
    settings.Method("getInt", [](const JavaReference&, const std::string& name) {
        if (name != "accelerometer_rotation") throw JavaError("The system has no setting " + name + ".");
        return 0;  // a monitor doesn't turn by itself
    });
    JavaMachine::Define(std::move(settings));
}

}  // namespace

void InstallSystemClasses() {
    JavaMachine::Define(JavaMembers("android.os.Build$VERSION").Field("RELEASE", SystemRelease()));
    DefineUtilities();
    DefineSystemSettings();
}

}  // namespace Desktop
