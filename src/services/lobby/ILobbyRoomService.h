#pragma once

namespace Tambrel {

class LobbyRoomController;

class ILobbyRoomService {
public:
    virtual ~ILobbyRoomService() = default;

    virtual LobbyRoomController* ActiveRoom() const = 0;  // null until it is made
    virtual void CreateRoomIfNeeded() = 0;
    virtual void SetRoomActive(bool isActive) = 0;
};

}  // namespace Tambrel
