#include "ui/framework/money/AutomaticMoneyCounter.h"

#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "game/sounds/AudioKeys.h"
#include "services/ServicesHub.h"
#include "services/feedback/ISoundsService.h"
#include "services/player/ICurrencyService.h"
#include "ui/framework/money/CountBounce.h"
#include "ui/framework/money/MoneyFormat.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CoinsFlightController);

void CoinsFlightController::ProcessCoinsAnimation(const Transform& start, Delegate<> onFinish) {
    Tweens::Kill(this, true);
    Fly(start, std::move(onFinish));
}

bool CoinsFlightController::IsAnimating() const { return Tweens::IsTweening(this); }

// The money must be counted even when the screen goes meanwhile.
void CoinsFlightController::OnDestroy() { Tweens::Kill(this, true); }

void AutomaticMoneyCounter::Describe(Describer<AutomaticMoneyCounter>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(AutomaticMoneyCounter, moneyLabel, flightController);
}
ENGINE_REGISTER(AutomaticMoneyCounter);

void AutomaticMoneyCounter::OnWake() {
    currencyService = &ServicesHub::Instance().CurrencyService();
    soundsService = &ServicesHub::Instance().Sounds();
    initialScale = Pose().LocalScale();
    SetAmount(currencyService->GetMoney(), false);
}

void AutomaticMoneyCounter::OnUpdate() {
    if (const int money = currencyService->GetMoney(); money != savedAmount) SetAmount(money, true);
}

void AutomaticMoneyCounter::SetAmount(int newAmount, bool shouldAnimate) {
    Tweens::Kill(this);
    const int from = std::exchange(savedAmount, newAmount);
    if (!shouldAnimate) return ShowAmount(newAmount);
    if (newAmount <= from) return ShowChangeAnimation(from, newAmount);
    // Some may be spent while these fly. What else is gained meanwhile flies by itself.
    ShowFlyAnimation(flyAnimationRoot, [self = Ref(this), from, newAmount] {
        if (self) self->ShowChangeAnimation(from, std::min(newAmount, self->savedAmount));
    });
}

void AutomaticMoneyCounter::ShowFlyAnimation(Ref<Transform> start, Delegate<> onFinish) {
    soundsService->Play(AudioKeys::Ui::MoneyFlying);
    if (flightController && start) flightController->ProcessCoinsAnimation(*start, std::move(onFinish));
    else onFinish();
}

void AutomaticMoneyCounter::ShowChangeAnimation(int from, int to) {
    Tweens::Kill(this);
    CountBounce(Pose(), initialScale)
        .Insert(0, Tweens::Value(from, to, 1, [this](int amount) { ShowAmount(amount); }).Eased(Ease::Linear))
        .AppendCallback([this] { AnimationFinished.Raise(*this); })
        .Tagged(this);
}

bool AutomaticMoneyCounter::IsAnimating() const {
    return Tweens::IsTweening(this) || (flightController && flightController->IsAnimating());
}

void AutomaticMoneyCounter::ShowAmount(int amount) { moneyLabel->SetText(MoneyFormat::GetString(amount)); }

}  // namespace Tambrel
