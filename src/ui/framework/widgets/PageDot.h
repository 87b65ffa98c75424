#pragma once
#include "engine/scene/Component.h"

#include <memory>

namespace Engine {
class Image;
class Picture;
}  // namespace Engine

namespace Tambrel {

ENGINE_ENUM(PageDotState, int, Inactive = 0, Active = 1)

// Stands for one page.
class PageDot final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PageDot>& type);

    PageDotState State() const { return state; }
    void SetState(PageDotState newState);

private:
    void OnWake() override { SetState(PageDotState::Inactive); }

    // Set in the template
    Engine::Ref<Engine::Image> icon;
    std::shared_ptr<Engine::Picture> activeStateIcon, inactiveStateIcon;

    PageDotState state = PageDotState::Inactive;
};

}  // namespace Tambrel
