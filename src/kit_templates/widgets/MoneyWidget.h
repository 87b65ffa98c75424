#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Kit {

class UiSoundPlayer;

// A screen's money counter. It only shows: the screen tells it the numbers.
class MoneyWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<MoneyWidget>& type);

    void Initialize(int count) { SetMoneyCount(count); }
    void Initialize();  // with the statistics manager's money, when there is such a manager

    int MoneyCount() const;  // 0 while the label holds no number
    void SetMoneyCount(int count);
    void SetValueWithBounce(int value);

    // Pieces of money pop out at `appearRoot` and fly into the counter; `count` <= 0 is the template's number.
    // A flight that is under way is dropped without its OnFlightEnd.
    void CreateVisualMoney(const Engine::Transform& appearRoot, int count = 0);

    Engine::Event<> OnFlightStart, OnFlightEnd;

private:
    Engine::SceneObject& CreatePiece(const Engine::Vector3& position);
    void DestroyPieces();

    // Set in the template
    Engine::Ref<Engine::Label> moneyText;
    Engine::Ref<Engine::Transform> bounceRoot;
    Engine::Ref<Engine::Image> currencyIcon;  // also where the pieces fly to
    Engine::Ref<UiSoundPlayer> flightSoundPlayer;
    Engine::Ref<Engine::SceneObject> visualMoneyTemplate;
    int visualMoneyCount = 0;
    float appearDuration = 0.5f, flightDuration = 0.5f;
    float radiusAppearMoney = 0.65f;  // world units

    Engine::Sequence bounceTween, flightMoneySequence;  // tagged with the widget, so they end with it
    std::vector<Engine::Ref<Engine::SceneObject>> pieces;
};

}  // namespace Kit
