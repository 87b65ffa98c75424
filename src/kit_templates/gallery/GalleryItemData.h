#pragma once
#include "engine/core/Event.h"

#include <any>

namespace Engine {
class Picture;
}

namespace Kit {

// One thing to collect. The gallery changes it as the player opens and selects.
class GalleryItemData {
public:
    using OnIcon = Engine::Delegate<std::shared_ptr<Engine::Picture>>;

    virtual ~GalleryItemData() = default;
    virtual void GetIcon(OnIcon callback) { callback(icon); }

    std::shared_ptr<Engine::Picture> icon;
    bool isOpened = false;
    bool isPremium = false;  // always available, and never drawn at random
    bool isSelected = false;
    std::any customData;      // the game's own, which it gets back
    bool isTemporal = false;  // a placeholder
    bool isClickable = true;
};

}  // namespace Kit
