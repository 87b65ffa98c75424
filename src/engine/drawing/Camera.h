#pragma once
#include "engine/loop/Time.h"
#include "engine/maths/Colour.h"
#include "engine/maths/Geometry.h"
#include "engine/scene/Component.h"

#include <vector>

namespace Engine {

enum class Layer : uint8_t;

// What stands behind the things that a camera draws.
ENGINE_ENUM(CameraClear, int, Skybox = 0, Colour, Depth, Nothing)

// Shows the scene from where its object is, looking forward. Cameras draw one over the other by rising depth.
//
// "Viewport" points go from (0, 0) at the lower left of what the camera draws to (1, 1); "screen" points are pixels
// from the lower left of the screen. Their z is the distance in front of the camera.
class Camera final : public Component {
public:
    static void Describe(Describer<Camera>& type);

    bool isOrthographic = false;
    float fieldOfView = 40;      // degrees from the lower to the upper edge
    float orthographicSize = 5;  // half the height that it sees
    // On pictures narrower than this, width by height, it sees more above and below, so that nothing is lost at the
    // sides; 0 keeps the height.
    float keptAspect = 0;
    float nearPlane = 0.1f, farPlane = 300;
    Vector4 viewport{0, 0, 1, 1};  // share of the screen: left, bottom, width, height
    float depth = 0;
    CameraClear clear = CameraClear::Skybox;  // Depth keeps the picture so far, Nothing also keeps its distances
    Colour background = Colour::Black;        // for CameraClear::Colour, and where there is no skybox

    // Draws first how far everything solid is. Transparent things can then fade where they touch it: see Sprite.glsl.
    bool makesDepthPicture = false;

    // Which layers it draws: all, unless told otherwise.
    bool Sees(Layer layer) const { return layers >> static_cast<int>(layer) & 1; }
    void SetSees(Layer layer, bool sees);
    void SetLayers(const std::vector<Layer>& only);
    std::vector<Layer> Layers() const;

    // Draws nothing in this frame: nobody would see it.
    void SkipFrame() { skippedFrame = Time::FrameCount(); }
    bool SkipsFrame() const { return skippedFrame == Time::FrameCount(); }

    void CopySettings(const Camera& from);

    float Aspect() const;         // width by height
    Matrix4 WorldToView() const;  // z forward
    Matrix4 Projection() const;

    Vector3 WorldToViewport(const Vector3& point) const;
    Vector3 ViewportToWorld(const Vector3& point) const;
    Vector3 WorldToScreen(const Vector3& point) const;
    Vector3 ScreenToWorld(const Vector3& point) const;
    Vector3 ViewportToScreen(const Vector3& point) const;
    Vector3 ScreenToViewport(const Vector3& point) const;
    Ray ViewportRay(const Vector2& point) const;
    Ray ScreenRay(const Vector2& pixel) const;

    // Enabled ones by rising depth, equal ones in the order of enabling.
    static std::vector<Camera*> All();

private:
    float HalfHeight(float distance) const;
    void OnEnable() override;
    void OnDisable() override;

    uint32_t layers = ~0u;
    int skippedFrame = -1;
};

}  // namespace Engine
