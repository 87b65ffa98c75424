#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Kit {

// A dot for each page, and a highlight that hops to the one that shows. A layout on its object puts them in a row.
class PaginationDots final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PaginationDots>& type);

    void Initialize(int count, int activeIndex);  // without such a page there is no highlight
    void ChangeActiveIndex(int activeIndex);

private:
    // Set in the template
    Engine::Ref<Engine::Transform> dotTemplate;
    Engine::Ref<Engine::Transform> activeDot;  // the layout must leave it alone
    float dotMoveTime = 0.5f;

    std::vector<Engine::Ref<Engine::Transform>> dotsPool;
    Engine::Sequence sequence;  // tagged with the component, so it ends with it
};

}  // namespace Kit
