#pragma once
#include "game/services/overrides/IUaService.h"
#include "game/services/overrides/Tunable.h"

#include <string>
#include <vector>

namespace Engine {
class SceneObject;
}

// Everything that a developer can change, as it is while nobody does: these values are how the game plays.
namespace Tambrel::Ua {

// For values whose change the section's followers must hear of. They read the others again at each use.
template <class Section>
std::function<void()> Announce(Section& section) {
    return [&section] { section.OnUpdated.Raise(section); };
}

class CameraImpl final : public ICamera {
public:
    Tunable<bool> isSquareCamera{false, Announce<ICamera>(*this)};
    Tunable<bool> isShakeEnabled{true, Announce<ICamera>(*this)};
    TumblerCombo<Engine::Vector3> grinderMoveOffset{Engine::Vector3(0), Announce<ICamera>(*this)};
    TumblerCombo<Engine::Vector3> grinderRotateOffset{Engine::Vector3(0), Announce<ICamera>(*this)};  // degrees

    bool IsSquare() const override { return isSquareCamera.Get(); }
    bool IsShakeEnabled() const override { return isShakeEnabled.Get(); }
    std::optional<Engine::Vector3> TryGetGrinderCameraMoveOffset() const override {
        return grinderMoveOffset.TryGetUaValue();
    }
    std::optional<Engine::Quaternion> TryGetGrinderCameraRotateOffset() const override;
};

class ColorsImpl final : public IColors {
public:
    TumblerCombo<Engine::Colour> graphic{Engine::Colour::Black, Announce<IColors>(*this)};
    TumblerCombo<Engine::Colour> colorWalls{{0, 0.69f, 0.25f}, Announce<IColors>(*this)};

    std::optional<Engine::Colour> TryGetUaGraphicColor() const override { return graphic.TryGetUaValue(); }
    std::optional<Engine::Colour> TryGetUaWallsColor() const override { return colorWalls.TryGetUaValue(); }
};

class GuiImpl final : public IGui {
public:
    Tunable<bool> isGuiEnabled{true, Announce<IGui>(*this)};
    Tunable<bool> areAnnouncersEnabled{true, Announce<IGui>(*this)};

    // Marks where the finger is, for films of the screen.
    bool AreTapsShown() const { return static_cast<bool>(tapPositionsPresenter); }
    void ShowTaps(bool show);

    bool IsGuiEnabled() const override { return isGuiEnabled.Get(); }
    bool AreAnnouncersEnabled() const override { return areAnnouncersEnabled.Get(); }

    // The developer overlay lies above the game, which doesn't know it. It says here when it opens or closes, and
    // follows when somebody else does.
    Engine::Event<bool> OnUaPanelActiveChanged;
    void SetUaPanelActive(bool active);
    bool IsUaPanelActive() const override { return isUaPanelActive; }
    void HideUaPanel() override { SetUaPanelActive(false); }

private:
    Engine::Ref<Engine::SceneObject> tapPositionsPresenter;
    bool isUaPanelActive = false;
};

class InputImpl final : public IInput {
public:
    Tunable<ControlMode> customControlMode{ControlMode::None, Announce<IInput>(*this)};  // None: the player's own
    Tunable<float> autoRotateSpeedMultiplier{1};
    Tunable<float> autoAttackAngleSpeedMultiplier{1};

    std::optional<ControlMode> TryGetControlMode() const override;
    float GetAutoRotateSpeedMultiplier() const override { return autoRotateSpeedMultiplier.Get(); }
    float GetAutoAttackAngleSpeedMultiplier() const override { return autoAttackAngleSpeedMultiplier.Get(); }
};

class LevelsImpl final : public ILevels {
public:
    Tunable<GrindableType> uaGrindableType{GrindableType::None, Announce<ILevels>(*this)};  // None: the level's own
    TumblerCombo<LevelInfo> level{LevelInfo(), Announce<ILevels>(*this)};
    TumblerCombo<RewardedVideoShowingAdsState> rewardModeUpgrade{RewardedVideoShowingAdsState::None,
                                                                 Announce<ILevels>(*this)};
    TumblerCombo<float> speedMinigunTargets{0};  // below 0 they come from the other side

    // All levels to choose from, by the names of their files. Loads every one.
    struct Choice {
        LevelInfo levelInfo;
        std::string levelName;
    };
    static std::vector<Choice> AllLevels();

    std::optional<GrindableType> TryGetUaGrindableType() const override;
    std::optional<LevelInfo> GetUaLevelInfo() const override { return level.TryGetUaValue(); }
    std::optional<RewardedVideoShowingAdsState> TryGetUpgradeMode() const override {
        return rewardModeUpgrade.TryGetUaValue();
    }
    std::optional<float> TrySpeedMinigunTargets() const override { return speedMinigunTargets.TryGetUaValue(); }
};

class ShootingGalleryImpl final : public IShootingGallery {
public:
    static constexpr int OptionsCount = 12;
    // For the first targets of the row. None: the level's own
    std::vector<Tunable<TargetType>> targetValues{
        OptionsCount, Tunable<TargetType>(TargetType::None, Announce<IShootingGallery>(*this))};
    Tunable<float> aimOffset{0, Announce<IShootingGallery>(*this)};

    std::optional<TargetType> TryGetUaTarget(int index) const override;
    float GetUaAimOffset() const override { return aimOffset.Get(); }
};

class JudgesImpl final : public IJudges {
public:
    Tunable<int> customSillyItemId{-1};  // below 0 the judges choose

    std::optional<int> TryGetSillyItemId() const override;
};

class AdImpl final : public IAd {
public:
    Tunable<bool> isInterstitialEnabled{true};

    bool IsInterstitialEnabled() const override { return isInterstitialEnabled.Get(); }
};

class VibrationsImpl final : public IVibrations {
public:
    Tunable<Engine::HapticKind> grindSliceMadeVibrationType{Engine::HapticKind::Light};
    Tunable<Engine::HapticKind> grindIncorrectVibrationType{Engine::HapticKind::Medium};
    Tunable<Engine::HapticKind> targetDamageVibrationType{Engine::HapticKind::Light};
    Tunable<Engine::HapticKind> targetDestroyVibrationType{Engine::HapticKind::Light};
    Tunable<Engine::HapticKind> bossVibrationType{Engine::HapticKind::Heavy};

    Engine::HapticKind GrindSliceMadeVibrationType() const override { return grindSliceMadeVibrationType.Get(); }
    Engine::HapticKind GrindIncorrectVibrationType() const override { return grindIncorrectVibrationType.Get(); }
    Engine::HapticKind TargetDamageVibrationType() const override { return targetDamageVibrationType.Get(); }
    Engine::HapticKind TargetDestroyVibrationType() const override { return targetDestroyVibrationType.Get(); }
    Engine::HapticKind BossVibrationType() const override { return bossVibrationType.Get(); }
};

}  // namespace Tambrel::Ua
