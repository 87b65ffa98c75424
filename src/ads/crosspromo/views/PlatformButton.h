#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Picture;
}

namespace CrossPromo::Utils {

// A button that wears the badge of this platform's store.
class PlatformButton final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PlatformButton>& type);

private:
    void OnWake() override;

    std::shared_ptr<Engine::Picture> iosSprite, androidSprite;
};

}  // namespace CrossPromo::Utils
