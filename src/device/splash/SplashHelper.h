#pragma once
#include "device/splash/ISplashHelper.h"

namespace Tambrel {

// That of this build's platform.
class SplashHelper final : public ISplashHelper {
public:
    Engine::Vector2 SplashSize() override { return Implementor().SplashSize(); }
    std::shared_ptr<Engine::Picture> LoadSplash() override { return Implementor().LoadSplash(); }
    void UnloadSplash(const std::shared_ptr<Engine::Picture>& texture) override { Implementor().UnloadSplash(texture); }

private:
    ISplashHelper& Implementor();

    std::unique_ptr<ISplashHelper> splashHelperImplementor;
};

// Reads it from the application's package.
class SplashHelperAndroid final : public ISplashHelper {
public:
    Engine::Vector2 SplashSize() override { return splashSize; }
    std::shared_ptr<Engine::Picture> LoadSplash() override;
    void UnloadSplash(const std::shared_ptr<Engine::Picture>&) override {}  // it goes with its last holder

private:
    Engine::Vector2 splashSize{0};
};

// For platforms without one: every operation is an error.
class SplashHelperDummy final : public ISplashHelper {
public:
    Engine::Vector2 SplashSize() override;
    std::shared_ptr<Engine::Picture> LoadSplash() override;
    void UnloadSplash(const std::shared_ptr<Engine::Picture>& texture) override;
};

struct SplashHelperUtility {
    // Type 0 centres the picture and never enlarges it, 1 fits it into the screen, 2 fills the screen with it.
    static Engine::Vector2 CalculateSplashSize(const Engine::Vector2& textureSize, int splashType = 0);
};

}  // namespace Tambrel
