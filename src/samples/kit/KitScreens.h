#pragma once
#include "kit/widgets/LoaderScreen.h"
#include "kit_templates/results/IngameScreenBase.h"
#include "kit_templates/results/ResultLoseScreenBase.h"
#include "kit_templates/results/ResultWinScreenBase.h"

namespace Engine {
class Label;
}

// The screens that a game derives from the kit's, as the sample game has them.
namespace Tambrel {

// The flow only makes the loader: showing it is the game's business.
class KitLoaderScreen final : public Kit::LoaderScreen {
public:
    static void Describe(Engine::Describer<KitLoaderScreen>& type) { type.Base<Kit::LoaderScreen>(); }

private:
    void OnWake() override { Show(); }
};

// The least play that can be won: one button opens a chest. A hidden screen is a won level to the flow, so the other
// ways out are transitions of their own.
class KitIngameScreen final : public Kit::IngameScreenBase {
public:
    static void Describe(Engine::Describer<KitIngameScreen>& type);

    static constexpr const char* ToLose = "to_lose";
    static constexpr const char* ToMain = "to_main";

private:
    void OnEnable() override;
    void SettingsButton_OnClick() override;
    void HomeButton_OnClick() override;
    void Win();

    // Set in the template
    Engine::Ref<Engine::Button> winButton, giveUpButton;
    Engine::Ref<Engine::Label> levelLabel;
    Engine::Ref<Engine::SceneObject> closedChest, openChest;
};

// After a bonus level: money to claim, and more of it for a video.
class KitWinScreen final : public Kit::ResultWinScreenBase {
public:
    static void Describe(Engine::Describer<KitWinScreen>& type);

private:
    void ResultWinScreen_OnRewardedVideoShow(AdActionResultType result) override;
    void ResultWinScreen_OnInterstitialShow(AdActionResultType) override { Offer(bonus); }
    void Offer(int amount);

    int bonus = 0, videoBonus = 0;  // set in the template
};

class KitLoseScreen final : public Kit::ResultLoseScreenBase {
public:
    static void Describe(Engine::Describer<KitLoseScreen>& type) { type.Base<ResultLoseScreenBase>(); }

private:
    void ResultLoseScreen_OnRewardedVideoShow(AdActionResultType) override;
};

}  // namespace Tambrel
