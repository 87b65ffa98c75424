#include "game/shooting/cannon/CannonBars.h"

#include "engine/canvas/Image.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/levels/ILevelService.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void CannonPower::Restart() {
    Stop();
    power = 0;
    SetPowerTo(1);
}

void CannonPower::Stop() { Tweens::Kill(this); }

void CannonPower::SetPowerTo(float end) {
    const float seconds = Duration / AbTestData::Instance().cannonAngleArrowSpeedMultiplier;
    Tweens::For(this).To(&CannonPower::power, end, seconds).Then([this, end] { SetPowerTo(1 - end); });
}

void CannonAngleBarAimZoneDef::Describe(Describer<CannonAngleBarAimZoneDef>& type) {
    ENGINE_FIELDS(CannonAngleBarAimZoneDef, rotateAngleMax, zoneImage, limitRotateAnchor);
}

void CannonAngle::Describe(Describer<CannonAngle>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CannonAngle, arrowRotateAnchor, rotateAngleMin, aimZoneRotateLimits);
}
ENGINE_REGISTER(CannonAngle);

void CannonAngle::OnWake() {
    const auto level = ServicesHub::Instance().LevelService().GetLevelInfo().LevelData();
    const int correct = dynamic_cast<const IShotCurvesProvider&>(*level).ShotCurveCorrectIndex();

    if (aimZoneRotateLimits.empty()) BlameTemplateOf(Owner(), "CannonAngle.aimZoneRotateLimits", "It needs a sector.");
    std::ranges::stable_sort(aimZoneRotateLimits, std::greater(), &CannonAngleBarAimZoneDef::rotateAngleMax);
    const std::vector<Colour>& colours = DataHub::ShootingGallery().angleBarColors;
    for (int i = 0; const CannonAngleBarAimZoneDef& sector : aimZoneRotateLimits) {
        const int wrong = std::min(std::abs(correct - i++), static_cast<int>(Tambrel::AimZone::Last) - 1);
        aimZones.push_back(static_cast<Tambrel::AimZone>(wrong + 1));
        sector.zoneImage->colour = colours.at(static_cast<size_t>(wrong));
        if (sector.limitRotateAnchor) sector.limitRotateAnchor->SetLocalAngles({0, 0, sector.rotateAngleMax});
    }
    Pose().SetLocalScale(Vector3(0));
}

void CannonAngle::Restart() {
    Tweens::Kill(this);
    Tweens::For(this).ScaleTo(1, 0.3f).Eased(Ease::OutBack);
    SetAngle(-MaxAngleAbs);
    MoveToAngle(MaxAngleAbs);
}

void CannonAngle::Stop() {
    Tweens::Kill(this);
    Tweens::For(this).ScaleTo(0, 0.3f).Eased(Ease::InBack);
}

void CannonAngle::MoveToAngle(float end) {
    constexpr float seconds = 0.8f;
    Tweens::For(this).To(&CannonAngle::Angle, &CannonAngle::SetAngle, end, seconds).Then([this, end] {
        MoveToAngle(-end);
    });
}

void CannonAngle::SetAngle(float newAngle) {
    angle = newAngle;
    const float degrees = glm::mix(rotateAngleMin, aimZoneRotateLimits.back().rotateAngleMax, GetLeftToRightRatio());
    arrowRotateAnchor->SetLocalRotation(FromAxis(Direction::Forward, degrees));
    size_t sector = 0;
    while (sector + 1 < aimZones.size() && degrees < aimZoneRotateLimits[sector].rotateAngleMax) ++sector;
    aimZone = aimZones[sector];
}

}  // namespace Tambrel
