/*
 * Signs the player in through the plug-in and keeps the name and id that it gives. A successful
 * answer leads to a second call that reads the profile as JSON, and the result is stored under the
 * lock that the getters take.
 */
#include "device/playgames/LocalUserGpgs.h"

#include "device/bridge/XqAndroidJavaCallback.h"
#include "device/playgames/GpgsJson.h"

using namespace Engine;

namespace Tambrel {

std::string UserProfileGpgs::UserName() const {
    const std::lock_guard lock(mutex);
    return userName;
}

std::string UserProfileGpgs::Id() const {
    const std::lock_guard lock(mutex);
    return id;
}

void UserProfileGpgs::Take(const NativeUserProfile& profile) {
    const std::lock_guard lock(mutex);
    userName = profile.displayName;
    id = profile.id;
}

void LocalUserGpgs::Authenticate(SocialCallback callback) {
    // The captured self keeps the user alive until the answer comes. The profile is read before
    // the callback, so the callback can already use UserName and Id.
    const auto onAnswer = [self = shared_from_this(), callback](bool isSignedIn) {
        if (isSignedIn) self->ReadProfile();
        callback(isSignedIn);
    };
    plugin.CallStatic("XqLocalUserGPGSAuthenticate", {XqAndroidJavaCallback::ProxyCallback(onAnswer)});
}

void LocalUserGpgs::ReadProfile() {
    const auto json = plugin.CallStatic<std::string>("XqLocalUserGPGSGetCurrentPlayerJSON");
    // An empty or unreadable answer leaves the former name and id in place, and the sign-in still
    // counts as a success.
    if (const auto profile = ReadGpgsJson<NativeUserProfile>(json)) Take(*profile);
}

void LocalUserGpgs::Authenticate(Delegate<bool, const std::string&>) {
    throw NotImplemented("Play Games doesn't say why signing in failed.");
}

SocialList<IUserProfile> LocalUserGpgs::Friends() const { throw NotImplemented("Play Games has no friends here."); }
void LocalUserGpgs::LoadFriends(SocialCallback) { throw NotImplemented("Play Games has no friends here."); }

}  // namespace Tambrel
