#include "ui/screens/result/HammersProgress.h"

#include "engine/canvas/Image.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/text/Format.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void HammersProgress::Describe(Describer<HammersProgress>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(HammersProgress, curtain, confetti, label);
    type.Method("IncrementStar", &HammersProgress::IncrementStar);
    type.Method("ShowConfetti", &HammersProgress::ShowConfetti);
}
ENGINE_REGISTER(HammersProgress);

float HammersProgress::Filled() const {
    return std::clamp(static_cast<float>(amount) / static_cast<float>(amountNeed), 0.0f, 1.0f);
}

void HammersProgress::Initialize(int newAmount, int newAmountNeed) {
    amount = newAmount;
    amountNeed = newAmountNeed;
    UpdateProgress(false);
}

void HammersProgress::IncrementStar() {
    ++amount;
    UpdateProgress(true);
}

void HammersProgress::UpdateProgress(bool animated) {
    Tweens::Kill(curtain);
    if (animated) {
        Tweens::For(curtain).FillTo(Filled(), 0.2f).Then([this] { UpdateStarsCounter(); });
    } else {
        curtain->SetFillAmount(Filled());
        UpdateStarsCounter();
    }
}

// May say more than is needed: hammers wait for the ride after this one.
void HammersProgress::UpdateStarsCounter() { label->SetText(Format("{0}/{1}", amount, amountNeed)); }

Sequence HammersProgress::Show(float delay) {
    return Tweens::Sequence().AppendInterval(delay).Append(Tweens::For(this).ScaleTo(1, 0.2f).Eased(Ease::OutBack));
}

Sequence HammersProgress::Hide() { return Tweens::Sequence().Append(Tweens::For(this).ScaleTo(0, 0.2f)); }

void HammersProgress::HideImmediately() { Pose().SetLocalScale(Vector3(0)); }

void HammersProgress::ShowConfetti() { confetti->Play(); }

}  // namespace Tambrel
