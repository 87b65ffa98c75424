#pragma once
#include "engine/core/Event.h"

namespace Kit {

// How a flow hears of its screen: the screen calls Show when it begins to show, and Hide when it begins to hide.
class IScreenStateEvents {
public:
    virtual ~IScreenStateEvents() = default;

    virtual Engine::Event<>& OnShow() = 0;
    virtual Engine::Event<>& OnHide() = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;
};

}  // namespace Kit
