#include "ui/screens/result/HammersProgress.h"

#include "engine/canvas/Image.h"
#include "engine/text/Format.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void HammersProgress::Describe(Describer<HammersProgress>& type) {
    type.Base<Component>();
    type.Field("curtain", &HammersProgress::curtain);
    type.Field("label", &HammersProgress::label);
}
ENGINE_REGISTER(HammersProgress);

float HammersProgress::Filled() const {
    return std::clamp(static_cast<float>(amount) / static_cast<float>(amountNeed), 0.0f, 1.0f);
}

void HammersProgress::Initialize(int newAmount, int newAmountNeed) {
    amount = newAmount;
    amountNeed = newAmountNeed;
    Tweens::Kill(curtain);
    curtain->SetFillAmount(Filled());
    UpdateCounter();
}

void HammersProgress::AddHammer() {
    ++amount;
    Tweens::Kill(curtain);
    Tweens::For(curtain).FillTo(Filled(), 0.2f).Then([this] { UpdateCounter(); });
}

// May say more than is needed: hammers wait for the ride after this one.
void HammersProgress::UpdateCounter() { label->SetText(Format("{0}/{1}", amount, amountNeed)); }

Sequence HammersProgress::Show(float delay) {
    return Tweens::Sequence().AppendInterval(delay).Append(Tweens::For(this).ScaleTo(1, 0.2f).Eased(Ease::OutBack));
}

void HammersProgress::HideImmediately() { Pose().SetLocalScale(Vector3(0)); }

}  // namespace Tambrel
