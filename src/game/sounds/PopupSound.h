#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Lets a popup be heard when it comes and when it goes.
class PopupSound final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PopupSound>& type) { type.Base<Component>(); }

private:
    void OnStart() override;
    void OnDestroy() override;
};

}  // namespace Tambrel
