#include "samples/toys/ToyMeasures.h"

#include "engine/meshes/MeshCutter.h"
#include "engine/meshes/MeshVolume.h"
#include "services/abtests/AbTestData.h"

#include <glm/common.hpp>
#include <glm/trigonometric.hpp>

using namespace Engine;

namespace Tambrel {

namespace {

constexpr int framesPerSecond = 60;
constexpr int physicsStepsPerSecond = 50;  // the toy spins in physics steps

// Which share of the part to save is gone.
constexpr float firstTouch = 0.001f;
constexpr float noticeableLoss = 0.01f;
constexpr float worstLoss = 0.4f;

// The progress is full a little before the line, so that nobody needs to be exact.
constexpr float enoughOfTheCut = 0.92f;

// One part of the toy against the wheel.
class GroundPart {
public:
    explicit GroundPart(std::shared_ptr<Mesh> part) : mesh(std::move(part)), volume(MeshVolume::Calculate(*mesh)) {}

    // Returns how much this has taken away.
    float Cut(const Plane& wheel) {
        if (!mesh) return 0;
        const float before = volume;
        const MeshCutter::Result result = cutter.Cut(*mesh, wheel);
        if (result == MeshCutter::Result::Cut) mesh = cutter.negative.mesh;
        if (result == MeshCutter::Result::InFront) mesh = nullptr;
        volume = mesh ? MeshVolume::Calculate(*mesh) : 0;
        return before - volume;
    }
    float Volume() const { return volume; }

private:
    std::shared_ptr<Mesh> mesh;
    MeshCutter cutter;
    float volume;
};

}  // namespace

ToyMeasures ToyMeasures::Of(const Mesh& mesh, float lineHeightRatio, float inset) {
    const Bounds& bounds = mesh.LocalBounds();
    const float line = glm::mix(bounds.max.y, bounds.min.y, lineHeightRatio);
    MeshCutter cutter;
    if (cutter.Cut(mesh, Plane(Direction::Up, Vector3(0, line, 0))) != MeshCutter::Result::Cut) {
        throw InvalidOperation("The line must lie on the toy.");
    }
    GroundPart above(cutter.positive.mesh), below(cutter.negative.mesh);

    const AbTestData speeds;
    const float degreesPerFrame = std::abs(speeds.autoAttackAngleSpeedDegreesPerSecond) / framesPerSecond;
    const float degreesPerStep = speeds.autoRotateSpeedDegreesPerSecond / physicsStepsPerSecond;

    ToyMeasures measures;
    measures.volumeToSave = below.Volume();
    float cut = 0;
    for (int frame = 0;; ++frame) {
        const float leaning = degreesPerFrame * static_cast<float>(frame);
        const float lost = 1 - below.Volume() / measures.volumeToSave;
        if (lost < firstTouch) measures.volumeToCut = cut * enoughOfTheCut;
        if (lost < noticeableLoss) measures.safeAngle = leaning;
        measures.angleLimit = leaning;
        if (leaning >= 90 || lost > worstLoss) break;

        const int steps = frame * physicsStepsPerSecond / framesPerSecond;
        const float spin = glm::radians(degreesPerStep * static_cast<float>(steps));
        const float lean = glm::radians(leaning);
        const Plane wheel({std::sin(lean) * std::cos(spin), std::cos(lean), std::sin(lean) * std::sin(spin)}, inset);
        const float taken = above.Cut(wheel);
        if (below.Cut(wheel) <= 0) cut += taken;  // the progress counts clean cuts only
    }
    measures.volumeLostAtLimit = measures.volumeToSave - below.Volume();
    return measures;
}

}  // namespace Tambrel
