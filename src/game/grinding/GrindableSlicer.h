#pragma once
#include "engine/meshes/Sliceable.h"

namespace Tambrel {

// A part of a toy that the grinder may cut: once for each id, however many of its colliders were hit.
class GrindableSlicer final : public Engine::Sliceable {
public:
    static void Describe(Engine::Describer<GrindableSlicer>& type);

    void Slice(const Engine::Plane& plane, int newSliceId, const Callback& callback);

private:
    int sliceId = -1;  // of the last cut
};

// Throws away what is cut off its object.
class DestroyPositiveCutPart final : public Engine::Component, public Engine::IObjectSliced {
public:
    static void Describe(Engine::Describer<DestroyPositiveCutPart>& type) { type.Base<Component>(); }

    void OnObjectSliced(const Engine::SliceResult& result) override;
};

}  // namespace Tambrel
