/*
 * Owns both kinds of chest and hands out references to them, valid only while the service lives.
 */
#pragma once
#include "services/rewards/IChestsService.h"
#include "services/rewards/NineChests.h"
#include "services/rewards/SingleChest.h"

namespace Tambrel {

class ChestsServiceImpl final : public IChestsService {
public:
    ChestsServiceImpl(IPrefsService& prefs, IShopService& shop) : nineChests(prefs, shop), singleChest(prefs, shop) {}

    // The class needs its namespace here, because the method of the same name hides it.
    Tambrel::NineChests& NineChests() override { return nineChests; }
    Tambrel::SingleChest& SingleChest() override { return singleChest; }

private:
    Tambrel::NineChests nineChests;
    Tambrel::SingleChest singleChest;
};

}  // namespace Tambrel
