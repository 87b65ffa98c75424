#pragma once
#include <memory>
#include <string>

namespace Engine {
class Picture;
}

namespace Kit {

enum class PowerMeterRewardType { Money = 0, Prize = 1 };

// What one hit at the strength machine wins.
struct PowerMeterReward {
    PowerMeterReward() = default;
    PowerMeterReward(std::string id, int rewardAmount, std::shared_ptr<Engine::Picture> rewardSprite,
                     PowerMeterRewardType rewardType)
        : id(std::move(id)),
          rewardType(rewardType),
          rewardAmount(rewardAmount),
          rewardSprite(std::move(rewardSprite)) {}

    std::string id;
    PowerMeterRewardType rewardType = PowerMeterRewardType::Money;
    int rewardAmount = 0;
    std::shared_ptr<Engine::Picture> rewardSprite;
};

}  // namespace Kit
