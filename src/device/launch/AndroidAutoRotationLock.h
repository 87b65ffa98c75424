#pragma once
#include "engine/app/Application.h"
#include "engine/scene/Component.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

struct AndroidScreenOrientationUtility {
    // The player's choice in the system's settings; true when that can't be read.
    static bool AllowAutoRotation();
};

// Keeps the screen from turning while the player has switched that off in the system. It looks again whenever the game
// gets the focus back.
class AndroidAutoRotationLock final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AndroidAutoRotationLock>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
    void OnFocus(bool focused) override;
    void Apply() const;

    Engine::ScreenRotation allowedByGame;
};

// Puts the lock into the scene of a game that can turn at all.
class AndroidAutoRotationLockService final : public IInitializableService {
public:
    static void Describe(Engine::Describer<AndroidAutoRotationLockService>& type);

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;
};

}  // namespace Tambrel
