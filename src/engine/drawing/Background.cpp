/*
 * Builds the geometry that fills a camera's picture behind the scene, either a quad with a sky
 * material or a grid of coloured vertices. ShowBackground picks what applies and sets the draw
 * order before it adds anything. Both shapes are laid out in viewport shares and moved into the
 * world by the camera, so they fit its lens and turn at the moment of the call.
 */
#include "engine/drawing/Background.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/DrawList.h"
#include "engine/drawing/SceneLook.h"
#include "engine/scene/SceneObject.h"

#include <array>
#include <cmath>
#include <limits>

namespace Engine {

namespace {

// Slightly nearer than the far plane, where rounding could clip it: a far plane of 300 gives
// 299.7.
constexpr float farthest = 0.999f;  // share of the distance that a camera sees

// Colours over the whole of the camera's picture.
void AddGradient(DrawList& list, const Camera& camera, const GradientBackground& background) {
    constexpr int steps = 32, spokes = 48;
    // Kept between calls to reuse their memory, so two calls must not overlap. The radial grid is
    // the largest, 33 * 49 = 1617 vertices, well within 16-bit indices.
    static std::vector<CanvasVertex> vertices;
    static std::vector<uint16_t> indices;
    vertices.clear();
    indices.clear();
    const auto add = [&](const Vector2& at, float time) {
        const Colour colour = background.gradient.At(time);
        const Vector3 place = camera.ViewportToWorld(Vector3(at, camera.farPlane * farthest));
        // The gradient's own opacity is dropped: the vertices are always opaque.
        vertices.push_back({place, at, {colour.r, colour.g, colour.b, 1}});
    };
    const bool isRadial = background.kind == GradientKind::Radial;
    const int across = isRadial ? spokes : 1;
    for (int step = 0; step <= steps; ++step) {
        const float time = static_cast<float>(step) / steps;
        for (int i = 0; i <= across; ++i) {
            const float side = static_cast<float>(i) / static_cast<float>(across);
            if (isRadial) {
                const float angle = side * 2 * glm::pi<float>();
                // The last ring has radius sqrt(0.5), about 0.707, which is the distance from the
                // middle to a corner, so the corners are covered too. Spoke 48 repeats the place
                // of spoke 0 to close the ring.
                add(Vector2(0.5f) + Vector2(std::cos(angle), std::sin(angle)) * (time * std::sqrt(0.5f)), time);
            } else if (background.kind == GradientKind::Vertical) {
                add({side, time}, time);
            } else {
                add({time, side}, time);
            }
        }
    }
    for (int step = 0; step < steps; ++step) {
        for (int i = 0; i < across; ++i) {
            const auto a = static_cast<uint16_t>(step * (across + 1) + i), b = static_cast<uint16_t>(a + across + 1);
            // Two triangles for each cell; with across = 1, step 3 has a = 6 and b = 8, giving 6 7
            // 8 and 8 7 9. The unary plus makes a and b ints like a + 1, since a braced list needs
            // one type.
            for (const int corner : {+a, a + 1, +b, +b, a + 1, b + 1}) indices.push_back(static_cast<uint16_t>(corner));
        }
    }
    list.Draw(vertices, indices, nullptr, nullptr);
}

void AddSky(DrawList& list, const Camera& camera, const Material& material) {
    std::array<CanvasVertex, 4> corners;
    for (size_t i = 0; i < 4; ++i) {
        // Bit 0 of i is x and bit 1 is y: 0 to 3 give (0,0), (1,0), (0,1), (1,1).
        const Vector2 at(i & 1, i / 2);
        corners[i] = {camera.ViewportToWorld(Vector3(at, camera.farPlane * farthest)), at, Vector4(1)};
    }
    constexpr std::array<uint16_t, 6> indices = {0, 1, 2, 2, 1, 3};
    list.Draw(corners, indices, nullptr, &material);
}

}  // namespace

void Skybox::Describe(Describer<Skybox>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Skybox, material);
}
ENGINE_REGISTER(Skybox);

void GradientBackground::Describe(Describer<GradientBackground>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GradientBackground, kind, gradient);
}
ENGINE_REGISTER(GradientBackground);

void ShowBackground(DrawList& list, const Camera& camera) {
    list.SetOrder(std::numeric_limits<int>::min(), 0);
    if (camera.clear == CameraClear::Skybox) {
        const Skybox* own = camera.Get<Skybox>();
        // A disabled Skybox falls back to the scene's sky, but an enabled one without a material
        // shows no sky at all.
        const Material* material = own && own->Enabled() ? own->material.get() : SceneLook::Current().skybox.get();
        if (material) AddSky(list, camera, *material);
    }
    const GradientBackground* gradient = camera.Get<GradientBackground>();
    if (gradient && gradient->Enabled()) AddGradient(list, camera, *gradient);
}

}  // namespace Engine
