#include "ui/screens/chests/KeysPanel.h"

#include "framework/diagnostics/CustomDebug.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/player/ICurrencyService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(KeysPanel);

void KeysPanel::Show(Delegate<> callback) {
    Kit::KeysPanel::Show(ServicesHub::Instance().CurrencyService().GetKeys(), std::move(callback));
}

bool KeysPanel::TrySpendKey() {
    ICurrencyService& currency = ServicesHub::Instance().CurrencyService();
    CustomDebug::Log(" keys = " + std::to_string(currency.GetKeys()));
    if (currency.GetKeys() <= 0) return false;
    currency.SpendKeys(1);
    TryHideLastKey();
    return true;
}

void KeysPanel::OnKeyShown(int key) {
    ServicesHub::Instance().GameEventService().ChestEvents.NineChestsKeyShowed.Raise(key);
}

}  // namespace Tambrel
