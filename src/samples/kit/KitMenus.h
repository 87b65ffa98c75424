#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Kit {
class ISequencer;
class IScreenSettings;
class ProgressMapDataDelegate;
}  // namespace Kit

namespace Tambrel {

class KitCollection;

// What the sample game does for the menu, the gallery and the results. It also adds two states of its own to the flow:
// for a level that is given up, and for a won bonus level.
class KitMenus final : public Engine::Component {
public:
    static void Describe(Engine::Describer<KitMenus>& type);

    void Join(Kit::ISequencer& flow);

private:
    void AddOwnStates(Kit::ISequencer& flow);
    void JoinMenu(Kit::ISequencer& flow);
    void JoinGallery(Kit::ISequencer& flow);
    std::shared_ptr<Kit::IScreenSettings> Result() const;
    int LevelIndex() const;  // among `levels`
    bool IsBonusLevel() const;

    // Set in the scene
    std::shared_ptr<Kit::ProgressMapDataDelegate> levels;  // all but those of the first kind are bonus levels
    std::shared_ptr<KitCollection> collection;
    int levelCoins = 0, videoMultiplier = 1, galleryVideoReward = 0;

    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
