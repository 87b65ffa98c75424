#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// A place on the screen where the announcer may appear.
class AnnouncerPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AnnouncerPanel>& type);

    Engine::Ref<Engine::Transform> IconContainer;   // for the face
    Engine::Ref<Engine::Transform> ToastContainer;  // for the words
};

}  // namespace Tambrel
