#pragma once
#include "engine/canvas/RectTransform.h"

namespace Tambrel {

namespace Ua {
class IShootingGallery;
}

// Lets a developer move a part of the shooting screen up or down. The part rests at its parent's origin.
class UaAimOffset final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaAimOffset>& type);

private:
    void OnEnable() override;
    void Move(Ua::IShootingGallery& wishes);

    Engine::Ref<Engine::RectTransform> transformToMove;
};

}  // namespace Tambrel
