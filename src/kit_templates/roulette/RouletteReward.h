#pragma once
#include "engine/scene/SceneObject.h"

namespace Engine {
class Picture;
}

namespace Kit {

enum class RouletteRewardType { Money = 0, Prize = 1 };

// One sector's reward. Money can be won again and again, a prize once.
struct RouletteReward {
    RouletteReward(std::string id, int rewardAmount, std::shared_ptr<Engine::Picture> rewardSprite,
                   std::shared_ptr<Engine::Picture> rewardInactiveSprite, RouletteRewardType rewardType, int weight,
                   bool isActive, Engine::Ref<const Engine::SceneObject> prizeRewardObject = {})
        : id(std::move(id)),
          rewardType(rewardType),
          rewardAmount(rewardAmount),
          rewardSprite(std::move(rewardSprite)),
          rewardInactiveSprite(std::move(rewardInactiveSprite)),
          weight(weight),
          isActive(isActive),
          prizeRewardObject(std::move(prizeRewardObject)) {}

    std::string id;
    RouletteRewardType rewardType;
    int rewardAmount;
    std::shared_ptr<Engine::Picture> rewardSprite, rewardInactiveSprite;
    int weight;                                                // its chance against the others
    bool isActive;                                             // it can still be won
    Engine::Ref<const Engine::SceneObject> prizeRewardObject;  // a template that presents a prize; may be missing
};

// Shared with the game, which finds a prize that was won no longer active.
using RouletteRewardList = std::vector<std::shared_ptr<RouletteReward>>;

}  // namespace Kit
