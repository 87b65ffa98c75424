#pragma once
#include "framework/singletons/SingletonBehaviour.h"
#include "kit/rateus/IRateUsPersistence.h"

namespace Kit {

// Carries out a rating.
class RateUsService final : public Tambrel::SingletonBehaviour<RateUsService> {
public:
    static void Describe(Engine::Describer<RateUsService>& type) { type.Base<SingletonBehaviour>(); }

    void RateApp(IRateUsPersistence& persistence);  // opens the game's page in the store, and counts as rated
    void SetRated(IRateUsPersistence& persistence) { persistence.SetGameRated(); }

    // Always false: the store's page opens in place of the system's own dialog.
    bool TryToShowNativeRatePopupIos(IRateUsPersistence& persistence);
};

}  // namespace Kit
