/*
 * Owns both kinds of chests and hands out references to them, which are valid only as long as the
 * service lives.
 */
#pragma once
#include "game/services/rewards/IChestsService.h"
#include "game/services/rewards/NineChests.h"
#include "game/services/rewards/SingleChest.h"

namespace Tambrel {

class ChestsServiceImpl final : public IChestsService {
public:
    ChestsServiceImpl(IPrefsService& prefs, IShopService& shop) : nineChests(prefs, shop), singleChest(prefs, shop) {}

    // The return type needs its namespace, because the method has the same name.
    Tambrel::NineChests& NineChests() override { return nineChests; }
    Tambrel::SingleChest& SingleChest() override { return singleChest; }

private:
    Tambrel::NineChests nineChests;
    Tambrel::SingleChest singleChest;
};

}  // namespace Tambrel
