#pragma once
#include "services/screens/ScreenType.h"

namespace Tambrel {

// Leads the player from a level's result to the next level: the fun fair, chests, offers and the strength tester may
// lie on the way. Each screen on it hands back here when it is done.
class ILevelExitService {
public:
    virtual ~ILevelExitService() = default;

    virtual void RunAfterResult() = 0;
    virtual void RunAfterChests() = 0;
    virtual void RunAfterMetaShop() = 0;
    virtual void RunAfterPowerMeter() = 0;
    virtual void Reset() = 0;

    // Whether the player may come by this screen of rewards, as things are now.
    virtual bool MayShow(ScreenType screen) const = 0;
};

}  // namespace Tambrel
