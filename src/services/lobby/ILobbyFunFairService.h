#pragma once

namespace Tambrel {

class LobbyFunFairController;

// The fun fair that the camera flies over on its way into the lobby.
class ILobbyFunFairService {
public:
    virtual ~ILobbyFunFairService() = default;

    virtual LobbyFunFairController* ActiveLobbyFunFair() const = 0;  // null until it is made
    virtual void CreateFunFairIfNeeded() = 0;
    virtual bool IsFunFairCameraFlyActive() const = 0;
};

}  // namespace Tambrel
