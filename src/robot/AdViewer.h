#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/maths/Random.h"
#include "robot/GameWatcher.h"

#include <map>
#include <optional>
#include <set>

namespace Engine {
class Button;
class RectTransform;
}  // namespace Engine

namespace Desktop {
class HouseAdsSdk;
class HouseFullScreenAd;
}  // namespace Desktop

namespace Tambrel {

// The robot's eye for ads. It tells of ConsentAsked, InterstitialClosed, RewardedVideoFailed and their like, names
// whatever the banner hides, and knows what a player would tap to get back to the game.
class AdViewer {
public:
    AdViewer(GameWatcher::Notice notice, unsigned seed);

    void Look();  // after every frame

    bool IsGameCovered() const;
    // Null while there is nothing to do but watch. A player who may skip does so in one video of four.
    Engine::Button* ChooseButton(bool maySkip);

    int HiddenCount() const { return static_cast<int>(hiddenByBanner.size()); }

private:
    void ListenToManager();
    void LookUnderBanner(const Engine::RectTransform& banner);

    GameWatcher::Notice notice;
    Desktop::HouseAdsSdk& sdk;
    Engine::Random chance;

    bool isListening = false, wasAsked = false;
    std::optional<double> lastClose;  // of a full-screen ad
    Engine::Subscriptions subscriptions;

    Engine::Ref<Desktop::HouseFullScreenAd> ad;  // the one that the next two are about
    double adSince = 0;
    bool isBored = false;

    double nextBannerLook = 0;
    std::map<std::string, int> looksUnderBanner;  // in a row, by path
    std::set<std::string> hiddenByBanner;
};

}  // namespace Tambrel
