#pragma once
#include "game/overrides/TumblerCombo.h"
#include "services/overrides/IUaService.h"

#include <string>
#include <vector>

namespace Tambrel {
class ICurrencyService;
}

// Everything that a developer can change, as it is while nobody does: these values are how the game plays.
namespace Tambrel::Ua {

// For values whose change the section's followers must hear of. They read the others again at each use.
template <class Section>
std::function<void()> Announce(Section& section) {
    return [&section] { section.OnUpdated.Raise(section); };
}

class CameraImpl final : public ICamera, public IWidgetsCreator {
public:
    Tunable<bool> isSquareCamera{false, Announce<ICamera>(*this)};
    Tunable<bool> isShakeEnabled{true, Announce<ICamera>(*this)};
    Vector3TumblerCombo grinderMoveOffsetCombo{"Перемещение камеры относительно станка", Announce<ICamera>(*this)};
    Vector3TumblerCombo grinderRotateOffsetCombo{"Поворот камеры относительно станка", Announce<ICamera>(*this)};

    bool IsSquare() const override { return isSquareCamera.Get(); }
    bool IsShakeEnabled() const override { return isShakeEnabled.Get(); }
    std::optional<Engine::Vector3> TryGetGrinderCameraMoveOffset() const override {
        return grinderMoveOffsetCombo.TryGetUaValue();
    }
    std::optional<Engine::Quaternion> TryGetGrinderCameraRotateOffset() const override;

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;
};

class ColorsImpl final : public IColors, public IWidgetsCreator {
public:
    ColorTumblerCombo graphic{"Цвет элементов GUI", Announce<IColors>(*this)};
    ColorTumblerCombo colorWalls{"Цвет стен", Announce<IColors>(*this), {0, 0.69f, 0.25f}};

    std::optional<Engine::Colour> TryGetUaGraphicColor() const override { return graphic.TryGetUaValue(); }
    std::optional<Engine::Colour> TryGetUaWallsColor() const override { return colorWalls.TryGetUaValue(); }

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;
};

class GuiImpl final : public IGui, public IWidgetsCreator {
public:
    Tunable<bool> isGuiEnabled{true, Announce<IGui>(*this)};
    Tunable<bool> areAnnouncersEnabled{true, Announce<IGui>(*this)};

    // Marks where the finger is, for films of the screen.
    bool AreTapsShown() const { return static_cast<bool>(tapPositionsPresenter); }
    void ShowTaps(bool show);

    bool IsGuiEnabled() const override { return isGuiEnabled.Get(); }
    bool AreAnnouncersEnabled() const override { return areAnnouncersEnabled.Get(); }

    // Asking makes the overlay.
    bool IsUaPanelActive() const override { return DevMenu::DevContent::Instance().IsMenuActive(); }
    void HideUaPanel() override { DevMenu::DevContent::Instance().SetActive(false); }

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;

private:
    Engine::Ref<Engine::SceneObject> tapPositionsPresenter;
};

class InputImpl final : public IInput, public IWidgetsCreator {
public:
    Tunable<ControlMode> customControlMode{ControlMode::None, Announce<IInput>(*this)};  // None: the player's own
    Tunable<float> autoRotateSpeedMultiplier{1};
    Tunable<float> autoAttackAngleSpeedMultiplier{1};

    std::optional<ControlMode> TryGetControlMode() const override;
    float GetAutoRotateSpeedMultiplier() const override { return autoRotateSpeedMultiplier.Get(); }
    float GetAutoAttackAngleSpeedMultiplier() const override { return autoAttackAngleSpeedMultiplier.Get(); }

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;
};

class LevelsImpl final : public ILevels, public IWidgetsCreator {
public:
    Tunable<GrindableType> uaGrindableType{GrindableType::None, Announce<ILevels>(*this)};  // None: the level's own
    DropdownTumblerCombo<RewardedVideoShowingAdsState> rewardModeUpgrade{
        "Режим обновлений", Announce<ILevels>(*this), Engine::ValuesOf<RewardedVideoShowingAdsState>(),
        &UpgradeModeText};
    // Below 0 they come from the other side.
    SliderTumblerCombo speedMinigunTargetsSlider{"Скорость движения целей в Миниган режиме", {}, -20, 20};

    // All levels to choose from, by the names of their files. The first call loads every one, which players are spared.
    struct Choice {
        LevelInfo levelInfo;
        std::string levelName;
    };
    DropdownTumblerCombo<Choice>& LevelInfoTumblerCombo();

    std::optional<GrindableType> TryGetUaGrindableType() const override;
    std::optional<LevelInfo> GetUaLevelInfo() const override;
    std::optional<RewardedVideoShowingAdsState> TryGetUpgradeMode() const override {
        return rewardModeUpgrade.TryGetUaValue();
    }
    std::optional<float> TrySpeedMinigunTargets() const override { return speedMinigunTargetsSlider.TryGetUaValue(); }

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;

private:
    static std::string UpgradeModeText(RewardedVideoShowingAdsState mode);
    static std::vector<Choice> AllLevels();

    std::optional<DropdownTumblerCombo<Choice>> levelInfoTumblerCombo;
};

class ShootingGalleryImpl final : public IShootingGallery, public IWidgetsCreator {
public:
    static constexpr int OptionsCount = 12;
    // For the first targets of the row. None: the level's own
    std::vector<Tunable<TargetType>> targetValues{
        OptionsCount, Tunable<TargetType>(TargetType::None, Announce<IShootingGallery>(*this))};
    Tunable<float> aimOffset{0, Announce<IShootingGallery>(*this)};

    std::optional<TargetType> TryGetUaTarget(int index) const override;
    float GetUaAimOffset() const override { return aimOffset.Get(); }

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;
};

class JudgesImpl final : public IJudges, public IWidgetsCreator {
public:
    Tunable<int> customSillyItemId{-1};  // below 0 the judges choose

    std::optional<int> TryGetSillyItemId() const override;

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;
};

class AdImpl final : public IAd, public IWidgetsCreator {
public:
    Tunable<bool> isInterstitialEnabled{true};

    bool IsInterstitialEnabled() const override { return isInterstitialEnabled.Get(); }

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;
};

class VibrationsImpl final : public IVibrations, public IWidgetsCreator {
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

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;
};

class IMisc {
public:
    virtual ~IMisc() = default;
};

// Holds nothing: its buttons give money, keys and hammers, end the level, or delete the progress.
class MiscImpl final : public IMisc, public IWidgetsCreator {
public:
    explicit MiscImpl(ICurrencyService& currencyService) : currencyService(currencyService) {}

    void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) override;

private:
    ICurrencyService& currencyService;
};

}  // namespace Tambrel::Ua
