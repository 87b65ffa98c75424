#pragma once
#include "engine/scene/Component.h"
#include "services/levels/LevelInfo.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

class ILevelService;

// A button that would like to draw the eye.
class IButtonBounceProvider {
public:
    virtual ~IButtonBounceProvider() = default;

    virtual bool IsBounceAvailable() const = 0;
    virtual void SetBounceActive(bool isActive) = 0;
};

// Of several buttons only one bounces: the first of its list that can.
class SingleButtonBounceResolver final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SingleButtonBounceResolver>& type);

    void Invalidate();  // chooses anew

private:
    void OnStart() override { Invalidate(); }

    std::vector<Engine::Ref<IButtonBounceProvider>> bouncePriorities;  // set in the template
};

// A start button, which bounces before some kinds of levels.
class GameStartButtonBounceProvider final : public Engine::Component, public IButtonBounceProvider {
public:
    static void Describe(Engine::Describer<GameStartButtonBounceProvider>& type);

    bool IsBounceAvailable() const override;
    void SetBounceActive(bool isActive) override;

private:
    void OnWake() override;

    // Set in the template
    Engine::Ref<Engine::Animator> buttonAnimator;
    std::vector<LevelType> levelTypes;

    ILevelService* levelService = nullptr;
};

}  // namespace Tambrel
