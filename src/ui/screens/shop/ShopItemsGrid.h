#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Curve.h"
#include "engine/maths/Rect.h"
#include "engine/scene/Component.h"

#include <vector>

namespace Engine {
class GridLayout;
}

namespace Tambrel {

class ShopItemView;

// One page of the shop.
class ShopItemsGrid final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShopItemsGrid>& type);

    const std::vector<Engine::Ref<ShopItemView>>& AvailableItems() const { return availableItems; }  // its cells
    int ItemsPerPage() const;
    Engine::Vector2 Size() const;
    Engine::Vector2 ContentSize() const;  // without the margins

    void UpdateLayout(const Engine::Rect& rect);  // as large as that, with the cells in its middle
    void ResetItems();                            // all are question marks

    // The cells pop up one after the other. One that is under way ends at once, with its callback.
    void PlayShowAnimation(Engine::Delegate<> callback);

private:
    void OnDestroy() override;

    // Set in the template
    Engine::Ref<Engine::GridLayout> gridLayout;
    int columnsNum = 3, rowsNum = 3;
    std::vector<Engine::Ref<ShopItemView>> availableItems;
    Engine::Curve scaleCurve;
    float scaleDuration = 0.3f, delayBetweenItems = 0.1f;
};

}  // namespace Tambrel
