#pragma once
#include "engine/bridge/Java.h"
#include "framework/contracts/PlayGames.h"

#include <mutex>

namespace Tambrel {

class UserProfileGpgs : public virtual IUserProfileGpgs {
public:
    UserProfileGpgs() = default;
    explicit UserProfileGpgs(const NativeUserProfile& profile) { Take(profile); }

    std::string UserName() const override;
    std::string Id() const override;
    bool IsFriend() const override { return false; }
    Engine::UserState State() const override { return Engine::UserState::Online; }
    std::shared_ptr<Engine::Picture> Image() const override { return nullptr; }

protected:
    void Take(const NativeUserProfile& profile);  // any thread

private:
    mutable std::mutex mutex;
    std::string userName, id;
};

// The player at this phone, whose name and id are known after signing in. Held by a std::shared_ptr. Friends, and
// signing in with an error's text, are not implemented.
class LocalUserGpgs final : public UserProfileGpgs,
                            public ILocalUserGpgs,
                            public std::enable_shared_from_this<LocalUserGpgs> {
public:
    bool Authenticated() const override { return plugin.CallStatic<bool>("XqLocalUserGPGSIsAuthenticated"); }
    bool Underage() const override { return plugin.CallStatic<bool>("XqLocalUserGPGSIsUnderage"); }
    void Authenticate(Engine::SocialCallback callback) override;

    void Authenticate(Engine::Delegate<bool, const std::string&> callbackWithError) override;
    Engine::SocialList<Engine::IUserProfile> Friends() const override;
    void LoadFriends(Engine::SocialCallback callback) override;

private:
    void ReadProfile();

    Engine::JavaClass plugin{"com.xqlibset.XqSocialGPGS.XqLocalUserGPGS"};
};

}  // namespace Tambrel
