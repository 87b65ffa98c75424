#pragma once
#include "engine/core/Subscriptions.h"
#include "game/fair/FunFairSequence.h"
#include "services/fair/IFunFairServices.h"
#include "services/rewards/ITrophiesService.h"

#include <memory>

namespace Tambrel {

class FunFairAssetService;
class FunFairController;
class FunFairData;
class IFunFairUnlockService;
class ILevelService;
class IPrefsService;
class IScreenService;

// Why the fair is to be seen.
enum class FunFairMode { None = 0, NewUnlock = 1, FreeLook = 2 };

// Makes the fair when it is first needed, keeps it for good, and directs the player's visits.
class FunFairVisualServiceImpl final : public IFunFairVisualService {
public:
    FunFairVisualServiceImpl(IFunFairUnlockService& unlocks, const FunFairAssetService& assets,
                             IGameEventService& events, ILevelService& levels, ITrophiesService& trophies,
                             IScreenService& screens, IPrefsService& prefs);

    // The first two are errors while a visit is under way.
    bool TryShowUnlock() override;
    void StartFreeLook() override;
    void HideFunFair() override;

    static const std::string& TutorialShowedPrefsKey;

private:
    FunFairController& ActiveFunFair();  // makes it when it isn't there
    FunFairController& CreateFunFair();
    bool IsFunFairActive() const;
    bool SwitchOn();  // whether it was on already
    LocationController& GetLocation(const std::string& locationId);
    LocationController& GetFirstLocation();
    void JumpTo(const Engine::Transform& anchor);

    bool TryShowNewTrophyUnlock();
    bool TryShowNewItemUnlock();
    bool TryShowNewLocationUnlock();
    FunFairSequence CreateShowNewTrophySequence(TrophyType trophyType);
    FunFairSequence CreateShowNewItemSequence(const std::string& itemId);
    FunFairSequence CreateShowNewLocationSequence(const std::string& locationId);
    void Run(FunFairSequence show);
    void DisposeActiveSequence();

    void RunFreeLookAndWaitForContinue();
    void ActivateFreeLookModeAndWaitForExit();
    void Exit();
    void AssertNoneStartMode() const;

    void WatchForTutorial();
    void ShowFreeLookTutorialIfNeeded(const std::string& locationId);

    IFunFairUnlockService& unlockService;
    const FunFairAssetService& assetService;
    IGameEventService& gameEventService;
    ILevelService& levelService;
    ITrophiesService& trophiesService;
    IScreenService& screenService;
    IPrefsService& prefsService;
    const FunFairData& funFairData;

    Engine::Ref<FunFairController> activeFunFair;
    std::unique_ptr<FunFairSequence> funFairSequence;  // that runs, or ran last
    FunFairMode startMode = FunFairMode::None;
    Engine::Subscriptions showsAndHides, exitClicks;
    Engine::Subscription firstUnlock, firstZoom;  // while the player hasn't learned to zoom
};

}  // namespace Tambrel
