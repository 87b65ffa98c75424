#include "kit_templates/widgets/MoneyWidget.h"

#include "engine/canvas/Image.h"
#include "engine/maths/Random.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "framework/extensions/StringExtension.h"
#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"
#include "kit/sounds/UiSoundPlayer.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

void MoneyWidget::Describe(Describer<MoneyWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(MoneyWidget, moneyText, bounceRoot, currencyIcon, flightSoundPlayer, visualMoneyTemplate,
                  visualMoneyCount, appearDuration, flightDuration, radiusAppearMoney);
}
ENGINE_REGISTER(MoneyWidget);

void MoneyWidget::Initialize() {
    if (const IStatisticsManager* statistics = Services::StatisticsManager()) SetMoneyCount(statistics->SoftCurrency());
}

int MoneyWidget::MoneyCount() const { return StringExtension::ParseInt(moneyText->Text()); }
void MoneyWidget::SetMoneyCount(int count) { moneyText->SetText(std::to_string(count)); }

void MoneyWidget::SetValueWithBounce(int value) {
    constexpr float largest = 1.1f, secondsEachWay = 0.09f;
    SetMoneyCount(value);
    if (bounceTween.IsAlive()) return;
    bounceTween = Tweens::Sequence()
                      .Append(Tweens::For(bounceRoot).ScaleTo(largest, secondsEachWay).Eased(Ease::Linear))
                      .Append(Tweens::For(bounceRoot).ScaleTo(1, secondsEachWay).Eased(Ease::Linear))
                      .Tagged(this);
}

void MoneyWidget::CreateVisualMoney(const Transform& appearRoot, int count) {
    flightMoneySequence.Kill();
    DestroyPieces();  // or those of the dropped flight would hang in the air

    const Sequence flight = Tweens::Sequence().Tagged(this).AppendCallback([this] { OnFlightStart.Raise(); });
    const Vector3 start = appearRoot.Position(), counter = currencyIcon->Pose().Position();
    for (int left = count > 0 ? count : visualMoneyCount; left > 0; --left) {
        const auto piece = Tweens::For(CreatePiece(start));
        const Vector3 burst = start + radiusAppearMoney * Random::Shared().InUnitSphere();
        flight.Insert(0, piece.ScaleTo(1, appearDuration).Eased(Ease::OutQuart));
        flight.Insert(0, piece.MoveTo(burst, appearDuration).Eased(Ease::OutQuart));
        flight.Insert(appearDuration, piece.MoveTo(counter, flightDuration).Eased(Ease::OutQuart));
    }
    flight.InsertCallback(appearDuration, [this] {
        if (flightSoundPlayer) flightSoundPlayer->Play();
    });
    flightMoneySequence = flight.Then([this] {
        DestroyPieces();
        OnFlightEnd.Raise();
    });
}

SceneObject& MoneyWidget::CreatePiece(const Vector3& position) {
    SceneObject& piece = Instantiate(*visualMoneyTemplate, &Pose());
    piece.SetActive(true);
    if (Image* image = piece.Get<Image>()) {
        image->SetSprite(currencyIcon->Sprite());
        RectTransform::Of(*image).SetSize(RectTransform::Of(*currencyIcon).Size());
    }
    piece.Pose().SetPosition(position);
    piece.Pose().SetLocalScale(Vector3(0));
    pieces.emplace_back(&piece);
    return piece;
}

void MoneyWidget::DestroyPieces() {
    for (const Ref<SceneObject>& piece : std::exchange(pieces, {})) {
        if (piece) piece->Destroy();
    }
}

}  // namespace Kit
