/*
 * Limits how often a part is cut, by comparing the id of each request with the last one, and
 * destroys the positive piece of a cut.
 */
#include "game/grinding/GrindableSlicer.h"

#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel {

void GrindableSlicer::Describe(Describer<GrindableSlicer>& type) {
    type.Base<Sliceable>();
    ENGINE_FIELDS(GrindableSlicer, sliceId);
}
ENGINE_REGISTER(GrindableSlicer);

void GrindableSlicer::Slice(const Plane& plane, int newSliceId, const Callback& callback) {
    // The new id is stored before cutting. A second call with the same id cuts nothing, but its
    // callback still runs, with an empty result.
    if (std::exchange(sliceId, newSliceId) != newSliceId) Sliceable::Slice(plane, callback);
    else if (callback) callback({});
}

ENGINE_REGISTER(DestroyPositiveCutPart);

void DestroyPositiveCutPart::OnObjectSliced(const SliceResult& result) {
    if (result.positive) result.positive->Destroy();
}

}  // namespace Tambrel
