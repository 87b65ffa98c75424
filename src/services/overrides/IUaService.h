/*
 * Declares groups of values that can be overridden at run time, and the one service that hands the
 * groups out. Game code takes a group by reference from IUaService and asks it for a value; where
 * an empty optional comes back, the caller goes on with its own. The groups built on IUpdatable
 * also carry an event, so code that has already applied a value can subscribe and read it again.
 * Judges, ads and vibrations have no such event and can only be asked.
 */
#pragma once
#include "engine/app/Haptics.h"
#include "engine/core/Event.h"
#include "engine/maths/Colour.h"
#include "framework/contracts/Advertising.h"
#include "services/abtests/ControlMode.h"
#include "services/inventory/InventoryItem.h"
#include "services/levels/LevelInfo.h"

#include <optional>

// What a developer may change while the game runs. Nothing when the game's own value holds; ask again at each use.
namespace Tambrel::Ua {

// Tells when something in a section was changed.
template <class Section>
class IUpdatable {
public:
    virtual ~IUpdatable() = default;
    // Hands over the section itself, so a handler can read the new values without going back to
    // the service. It doesn't tell which value was changed, so a handler has to read again all
    // that it uses.
    Engine::Event<Section&> OnUpdated;
};

// Naming itself as the template argument gives the event the type ICamera&, so handlers need no
// cast. The other sections with an event do the same.
class ICamera : public IUpdatable<ICamera> {
public:
    virtual bool IsSquare() const = 0;
    virtual bool IsShakeEnabled() const = 0;
    virtual std::optional<Engine::Vector3> TryGetGrinderCameraMoveOffset() const = 0;
    virtual std::optional<Engine::Quaternion> TryGetGrinderCameraRotateOffset() const = 0;
};

class IColors : public IUpdatable<IColors> {
public:
    virtual std::optional<Engine::Colour> TryGetUaGraphicColor() const = 0;
    virtual std::optional<Engine::Colour> TryGetUaWallsColor() const = 0;
};

class IGui : public IUpdatable<IGui> {
public:
    virtual bool IsUaPanelActive() const = 0;
    virtual void HideUaPanel() = 0;
    virtual bool IsGuiEnabled() const = 0;
    virtual bool AreAnnouncersEnabled() const = 0;
};

class IInput : public IUpdatable<IInput> {
public:
    virtual std::optional<ControlMode> TryGetControlMode() const = 0;
    // This and the next are plain numbers, not optionals: they can't say that the game's own value
    // holds, so the caller gets a factor in any case.
    virtual float GetAutoRotateSpeedMultiplier() const = 0;
    virtual float GetAutoAttackAngleSpeedMultiplier() const = 0;
};

class ILevels : public IUpdatable<ILevels> {
public:
    virtual std::optional<GrindableType> TryGetUaGrindableType() const = 0;
    virtual std::optional<LevelInfo> GetUaLevelInfo() const = 0;
    virtual std::optional<RewardedVideoShowingAdsState> TryGetUpgradeMode() const = 0;
    virtual std::optional<float> TrySpeedMinigunTargets() const = 0;
};

class IShootingGallery : public IUpdatable<IShootingGallery> {
public:
    virtual std::optional<TargetType> TryGetUaTarget(int index) const = 0;
    virtual float GetUaAimOffset() const = 0;
};

// Not an IUpdatable, so it needs a virtual destructor of its own.
class IJudges {
public:
    virtual ~IJudges() = default;
    virtual std::optional<int> TryGetSillyItemId() const = 0;
};

class IAd {
public:
    virtual ~IAd() = default;
    virtual bool IsInterstitialEnabled() const = 0;
};

class IVibrations {
public:
    virtual ~IVibrations() = default;
    virtual Engine::HapticKind GrindSliceMadeVibrationType() const = 0;
    virtual Engine::HapticKind GrindIncorrectVibrationType() const = 0;
    virtual Engine::HapticKind TargetDamageVibrationType() const = 0;
    virtual Engine::HapticKind TargetDestroyVibrationType() const = 0;
    virtual Engine::HapticKind BossVibrationType() const = 0;
};

}  // namespace Tambrel::Ua

namespace Tambrel {

class IUaService {
public:
    virtual ~IUaService() = default;

    // The sections come as references, so callers have no null to check for and own nothing.
    virtual Ua::ICamera& Camera() = 0;
    virtual Ua::IColors& Colors() = 0;
    virtual Ua::IGui& Gui() = 0;
    virtual Ua::IInput& Input() = 0;
    virtual Ua::ILevels& Levels() = 0;
    virtual Ua::IShootingGallery& ShootingGallery() = 0;
    virtual Ua::IJudges& Judges() = 0;
    virtual Ua::IAd& Ad() = 0;
    virtual Ua::IVibrations& Vibrations() = 0;
};

}  // namespace Tambrel
