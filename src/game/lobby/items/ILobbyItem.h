#pragma once
#include <string>

namespace Tambrel {

// A thing of the lobby's room that is there once it is bought.
class ILobbyItem {
public:
    virtual ~ILobbyItem() = default;

    virtual const std::string& Id() const = 0;
    virtual void SetActive(bool isActive) = 0;
};

}  // namespace Tambrel
