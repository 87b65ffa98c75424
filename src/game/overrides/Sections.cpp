#include "game/overrides/Sections.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/maths/Rotation.h"
#include "engine/resources/Asset.h"
#include "engine/scene/SceneObject.h"
#include "game/overrides/UaTapPositionsPresenter.h"
#include "services/data/DataHub.h"
#include "services/data/levels/LevelsData.h"

using namespace Engine;

namespace Tambrel::Ua {

std::optional<Quaternion> CameraImpl::TryGetGrinderCameraRotateOffset() const {
    const std::optional<Vector3> degrees = grinderRotateOffsetCombo.TryGetUaValue();
    return degrees ? std::optional(FromAngles(*degrees)) : std::nullopt;
}

void GuiImpl::ShowTaps(bool show) {
    if (show == AreTapsShown()) return;
    if (show) {
        SceneObject& presenter = SceneObject::Create("Ua_tap_positions_presenter");
        presenter.Add<UaTapPositionsPresenter>();
        tapPositionsPresenter = &presenter;
    } else {
        tapPositionsPresenter->Destroy();
        tapPositionsPresenter = nullptr;
    }
    OnUpdated.Raise(*this);
}

std::optional<ControlMode> InputImpl::TryGetControlMode() const {
    const ControlMode mode = customControlMode.Get();
    return mode == ControlMode::None ? std::nullopt : std::optional(mode);
}

std::vector<LevelsImpl::Choice> LevelsImpl::AllLevels() {
    const LevelsData& data = DataHub::Levels();
    std::vector<Choice> levels;
    for (const LevelType type : ValuesOf<LevelType>()) {
        if (type == LevelType::None) continue;
        for (int i = 0; i < data.GetCount(type); ++i) {
            try {
                const std::shared_ptr<const ILevelData> level = data.Get(type, i);
                levels.push_back({{type, i, level->CommonLevelData().shootingGalleryCameraMode},
                                  dynamic_cast<const Asset&>(*level).Name()});
            } catch (const Error& error) {
                Log::Warning(std::string("A level can't be chosen: ") + error.what());
            }
        }
    }
    return levels;
}

DropdownTumblerCombo<LevelsImpl::Choice>& LevelsImpl::LevelInfoTumblerCombo() {
    if (!levelInfoTumblerCombo) {
        levelInfoTumblerCombo.emplace("Уровень", Announce<ILevels>(*this), AllLevels(), &Choice::levelName);
    }
    return *levelInfoTumblerCombo;
}

std::optional<LevelInfo> LevelsImpl::GetUaLevelInfo() const {
    const std::optional<Choice> choice = levelInfoTumblerCombo ? levelInfoTumblerCombo->TryGetUaValue() : std::nullopt;
    return choice ? std::optional(choice->levelInfo) : std::nullopt;
}

std::string LevelsImpl::UpgradeModeText(RewardedVideoShowingAdsState mode) {
    return mode == RewardedVideoShowingAdsState::None ? "Не показывать" : NameOf(mode);
}

std::optional<GrindableType> LevelsImpl::TryGetUaGrindableType() const {
    const GrindableType type = uaGrindableType.Get();
    return type == GrindableType::None ? std::nullopt : std::optional(type);
}

std::optional<TargetType> ShootingGalleryImpl::TryGetUaTarget(int index) const {
    if (index < 0 || index >= OptionsCount) return std::nullopt;
    const TargetType type = targetValues[static_cast<size_t>(index)].Get();
    return type == TargetType::None ? std::nullopt : std::optional(type);
}

std::optional<int> JudgesImpl::TryGetSillyItemId() const {
    const int id = customSillyItemId.Get();
    return id < 0 ? std::nullopt : std::optional(id);
}

}  // namespace Tambrel::Ua
