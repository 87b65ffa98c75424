#pragma once
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Canvas;
class Image;
class Picture;
}  // namespace Engine

namespace Tambrel {

class IGameEventService;
class IShopService;
class ShopAssetService;
struct ShopItem;

// One cell of the shop: something that the player owns, or a question mark. A tap chooses it.
class ShopItemView final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShopItemView>& type);

    ShopItem* Item() const { return item; }  // null for a question mark
    void UpdateInfo(ShopItem* newItem);
    void ShowUnknownItem();

    void PlayHighlightAnimation(Engine::Delegate<> callback);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnLateUpdate() override;
    void SetIcon(std::shared_ptr<Engine::Picture> picture);
    bool IsNearScreen() const;

    // Set in the template
    Engine::Ref<Engine::SceneObject> background, unknownItemIcon, newIcon, selectedFrame;
    Engine::Ref<Engine::Image> itemIcon;
    Engine::Ref<Engine::Button> button;
    Engine::Curve highlightItemCurve;
    float highlightTargetScale = 1.2f;
    float highlightDuration = 0.4f;  // seconds, out and back

    IShopService* shop = nullptr;
    const ShopAssetService* icons = nullptr;
    IGameEventService* events = nullptr;
    Engine::Ref<Engine::Canvas> canvas;
    ShopItem* item = nullptr;
    std::shared_ptr<Engine::Picture> icon;
    bool isIconAwake = false;
};

}  // namespace Tambrel
