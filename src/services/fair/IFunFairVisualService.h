#pragma once

namespace Tambrel {

// The fun fair as the player sees it.
class IFunFairVisualService {
public:
    virtual ~IFunFairVisualService() = default;

    // Shows what became available, if there is anything. `FunFairEvents::NewUnlockShowFinished` tells when that is
    // over.
    virtual bool TryShowUnlock() = 0;
    virtual void StartFreeLook() = 0;
    virtual void HideFunFair() = 0;
};

}  // namespace Tambrel
