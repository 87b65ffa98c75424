#pragma once
#include <string>

// What the builder calls the things that a video has paid for.
namespace Kit::Builder::RewardedVideoRewards {

inline constexpr const char* Builder = "builder";

inline std::string GetWithBuilderItemVariant(const std::string& itemId, const std::string& variantId) {
    return std::string(Builder) + "_" + itemId + "_" + variantId;
}

}  // namespace Kit::Builder::RewardedVideoRewards
