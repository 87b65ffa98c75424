#pragma once
#include "kit_templates/builder/BuilderEvents.h"
#include "kit_templates/builder/IBuilderSettings.h"

#include <memory>

namespace Kit::Builder {

class BuilderDecorService;
class BuilderUnlockService;
class TrophiesService;

// Why the park is to be seen.
enum class BuilderMode { None = 0, NewUnlock = 1, FreeLook = 2 };

// A park in which the player builds one thing after another, adds decorations and sets up trophies.
// Every visit ends with `Events().OnExit`.
class IBuilderService {
public:
    virtual ~IBuilderService() = default;

    virtual IBuilderSettings* Settings() const = 0;  // null until it is initialized
    virtual BuilderEvents& Events() = 0;
    virtual Builder::TrophiesService& TrophiesService() = 0;
    virtual BuilderDecorEvents& DecorEvents() = 0;
    virtual BuilderDecorService& DecorService() = 0;
    virtual BuilderUnlockService& UnlockService() = 0;
    virtual BuilderMode Mode() const = 0;

    virtual void Initialize(std::shared_ptr<IBuilderSettings> data) = 0;

    // Shows new trophies, queued locations and what the player can pay for, one after the other; false without any.
    virtual bool TryShowUnlock() = 0;
    virtual void StartFreeLook() = 0;  // an error while a visit is under way
    virtual void HideBuilder() = 0;    // as if the player had pressed the button that leaves
};

}  // namespace Kit::Builder
