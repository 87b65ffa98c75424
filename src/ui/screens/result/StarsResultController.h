#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

#include <functional>

namespace Tambrel {

class ISoundsService;

// One star of a result. Unlit it shows its empty place.
class Star final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Star>& type);

    Engine::Sequence Show(float duration);
    // Sends a copy of itself somewhere; the star stays.
    Engine::Sequence Drop(const Engine::Transform& target, float duration, std::function<void()> onArrival);
    void Hide();

private:
    Engine::Ref<Engine::Transform> starActive;  // the lit one; set in the template
};

// The row of stars that a level was worth.
class StarsResultController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<StarsResultController>& type);

    int GetAvailableStarsCount() const { return static_cast<int>(stars.size()); }
    Engine::Sequence Show(int starsCount);  // lights that many, one after the other
    // Sends copies of that many stars to where they count.
    Engine::Sequence DropStars(int startIndex, int starsCount, const std::function<void()>& onArrival);
    void Hide();

private:
    void OnWake() override;

    std::vector<Engine::Ref<Star>> stars;  // set in the template
    Engine::Ref<Engine::Transform> targetDropStars;

    ISoundsService* sounds = nullptr;
};

}  // namespace Tambrel
