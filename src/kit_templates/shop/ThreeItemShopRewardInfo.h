#pragma once
#include "engine/scene/SceneObject.h"

namespace Engine {
class Picture;
}

namespace Kit {

// One offer of the shop.
struct ThreeItemShopRewardInfo {
    std::string id;
    std::shared_ptr<Engine::Picture> icon;
    Engine::Ref<const Engine::SceneObject> rewardViewObject;  // a template that presents the item; may be missing
    int count = 0;                                            // how much, when it is money
    int price = 0;
    bool isAds = false;            // it costs a video instead
    bool isTicketsReward = false;  // it is money, which always costs a video
};

}  // namespace Kit
