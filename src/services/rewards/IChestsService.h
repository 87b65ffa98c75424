#pragma once

namespace Tambrel {

class NineChests;
class SingleChest;

// The chests that may follow a level.
class IChestsService {
public:
    virtual ~IChestsService() = default;

    virtual Tambrel::NineChests& NineChests() = 0;
    virtual Tambrel::SingleChest& SingleChest() = 0;
};

}  // namespace Tambrel
