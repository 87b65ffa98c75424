/*
 * Draws small scenes through the whole engine and reads single pixels back, and beside that checks
 * camera geometry, materials, meshes, PNG decoding and particles. DrawingTest holds a Runtime that
 * can draw and an orthographic camera; a test puts objects into the scene, calls Draw for one step
 * of the loop and asks At or BrightnessAt for the pixel at a place in metres. Scene objects need a
 * running Runtime, so one is made before the first of them.
 */
#include "TestFolder.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/core/Log.h"
#include "engine/drawing/Background.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/DirectionalLight.h"
#include "engine/drawing/ParticleSystem.h"
#include "engine/drawing/Renderer.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/drawing/TextureLevels.h"
#include "engine/loop/Runtime.h"
#include "engine/maths/Rotation.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/WorldLabel.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace Engine;

namespace {

constexpr int side = 64;

// Builds a cube of edge 1 around the origin. Each face has four corners of its own, since
// neighbouring faces need different normals at the same place.
std::shared_ptr<const Mesh> Cube() {
    std::vector<Vertex> vertices;
    Mesh::Triangles triangles;
    for (const Vector3& out :
         {Direction::Right, Direction::Left, Direction::Up, Direction::Down, Direction::Forward, Direction::Back}) {
        // Turning the components round gives an axis at right angles to out, and with b = out x a
        // the product a x b is out again. The corners below therefore wind so that the cross
        // product of a triangle's edges points outwards. For out = (1, 0, 0), a is (0, 0, 1) and b
        // is (0, -1, 0).
        const Vector3 a(out.y, out.z, out.x), b = glm::cross(out, a);
        const auto first = static_cast<uint32_t>(vertices.size());
        for (const Vector3& corner : {-a - b, a - b, a + b, b - a}) vertices.push_back({(out + corner) * 0.5f, out});
        for (const uint32_t i : {0, 1, 2, 0, 2, 3}) triangles.push_back(first + i);
    }
    return std::make_shared<Mesh>(vertices, std::vector<Mesh::Triangles>{triangles});
}

// Each call makes a mesh and a material of its own, so changing one cube leaves the others as they
// are. With the default shader, light plays no part and the picture shows the very colour given.
SceneObject& AddCube(const Vector3& position, const Vector3& scale, const Colour& colour,
                     const char* shader = "Unlit") {
    SceneObject& object = SceneObject::Create("cube");
    object.Pose().SetPosition(position);
    object.Pose().SetLocalScale(scale);
    object.Add<MeshHolder>().SetMesh(Cube());
    auto material = std::make_shared<Material>(shader);
    material->SetColour(colour);
    object.Add<MeshRenderer>().SetSharedMaterial(material);
    return object;
}

// A run that draws small pictures, seen from z = -10 with 10 metres across.
struct DrawingTest : testing::Test {
    // Must stand before camera: members are initialised in this order, and AddCamera creates an
    // object in the running Runtime.
    Runtime runtime{{.width = side, .height = side, .canDraw = true}};
    Camera& camera = AddCamera(0, CameraClear::Colour);

    // Cameras made here share one place and projection, so a place in metres is the same pixel for
    // each of them. Those of greater depth draw later, and clear says what they remove first.
    static Camera& AddCamera(float depth, CameraClear clear) {
        SceneObject& object = SceneObject::Create("camera");
        object.Pose().SetPosition({0, 0, -10});
        auto& camera = object.Add<Camera>();
        camera.isOrthographic = true;
        camera.depth = depth;
        camera.clear = clear;
        return camera;
    }

    // Runs a whole step, so time goes on between two pictures of the same scene.
    std::shared_ptr<Picture> Draw() {
        runtime.SetDrawing(true);
        runtime.Step();
        return Renderer::TakePicture();
    }

    // At a place of the world, in its x and y.
    static std::string At(const Picture& picture, float x, float y) {
        // A metre is 6.4 pixels: -5 is pixel 0 and 4.9 is pixel 63, while 5 would already lie
        // outside. Rows are counted from the bottom, as y grows upwards.
        const auto pixel = [](float metres) { return static_cast<size_t>((metres + 5) / 10 * side); };
        const uint8_t* rgb = &picture.Pixels()[(pixel(y) * side + pixel(x)) * 4];
        return Colour::FromBytes(rgb[0], rgb[1], rgb[2]).ToText().substr(0, 7);
    }
    // From 0 for black to 3 for white.
    static float BrightnessAt(const Picture& picture, float x, float y) {
        const Colour colour = *Colour::Parse(At(picture, x, y));
        return colour.r + colour.g + colour.b;
    }
};

const Colour red = *Colour::Parse("#FF0000"), green = *Colour::Parse("#00FF00"), blue = *Colour::Parse("#0000FF");

}  // namespace

TEST(CameraTest, PlacesOfWorldAndScreen) {
    Runtime runtime({.width = 200, .height = 400});
    SceneObject& object = SceneObject::Create("camera");
    object.Pose().SetPosition({1, 2, 3});
    object.Pose().SetAngles({0, 90, 0});  // looks along +x, so the right edge is at -z
    auto& camera = object.Add<Camera>();
    // At 90 degrees half the view's height equals the distance. At 10 metres it reaches 10 up and,
    // on a screen half as wide as high, 5 sideways.
    camera.fieldOfView = 90;

    struct Case {
        const char* name;
        Vector4 viewport;
        float keptAspect;
        Vector3 world, screen;
    };
    const Vector4 whole(0, 0, 1, 1);
    // In the upper half of the screen the view is 200 pixels square, so its right edge is 10
    // metres sideways, at z = 3 - 10 = -7. A kept aspect of 1 gives the same width on the whole
    // screen.
    const Case cases[] = {
        {"middle", whole, 0, {11, 2, 3}, {100, 200, 10}},
        {"upper edge", whole, 0, {11, 12, 3}, {100, 400, 10}},
        {"right edge", whole, 0, {11, 2, -2}, {200, 200, 10}},
        {"upper half of the screen", {0, 0.5f, 1, 0.5f}, 0, {11, 12, -7}, {200, 400, 10}},
        {"a wide view kept on a narrow screen", whole, 1, {11, 2, -7}, {200, 200, 10}},
    };
    for (const bool isOrthographic : {false, true}) {
        camera.isOrthographic = isOrthographic;
        camera.orthographicSize = 10;  // the same at this distance
        for (const Case& c : cases) {
            camera.viewport = c.viewport;
            camera.keptAspect = c.keptAspect;
            EXPECT_LT(glm::distance(camera.WorldToScreen(c.world), c.screen), 1e-3f) << c.name;
            EXPECT_LT(glm::distance(camera.ScreenToWorld(c.screen), c.world), 1e-4f) << c.name;
            const Ray ray = camera.ScreenRay(Vector2(c.screen));
            // How far along the ray the point nearest to the place lies, as the direction has
            // length 1. The place must then be on the ray itself.
            const float along = glm::dot(c.world - ray.origin, ray.direction);
            EXPECT_LT(glm::distance(ray.At(along), c.world), 1e-3f) << c.name;
        }
    }
}

TEST(CameraTest, CamerasDrawByDepthThenInTheOrderOfEnabling) {
    Runtime runtime;
    Camera& first = SceneObject::Create("first").Add<Camera>();
    Camera& second = SceneObject::Create("second").Add<Camera>();
    EXPECT_EQ(Camera::All(), (std::vector{&first, &second}));
    second.depth = -1;
    EXPECT_EQ(Camera::All(), (std::vector{&second, &first}));
    // The depths are equal again, so the order of enabling decides and not the order of the last
    // sorting.
    first.depth = -1;
    EXPECT_EQ(Camera::All(), (std::vector{&first, &second}));
}

TEST_F(DrawingTest, NearThingsHideFarOnesAndMirroredOnesStayWhole) {
    AddCube({0, 0, 5}, Vector3(6), red);
    const SceneObject& near = AddCube({-1, 0, 0}, {2, 2, 1}, green);
    // The negative scale turns the winding of the triangles round, yet the cube has to show.
    AddCube({1, 0, 0}, {-2, 2, 1}, blue);
    const auto picture = Draw();
    EXPECT_EQ(At(*picture, -1, 0), "#00FF00");
    EXPECT_EQ(At(*picture, 1, 0), "#0000FF");
    EXPECT_EQ(At(*picture, 0, 2), "#FF0000");
    EXPECT_EQ(At(*picture, 0, 4), "#000000");

    // The camera is about 10 metres away, less than 11, so the green cube is left out and the red
    // one behind it shows.
    near.Get<MeshRenderer>()->leastDistance = 11;
    EXPECT_EQ(At(*Draw(), -1, 0), "#FF0000") << "too near to be shown";
}

TEST_F(DrawingTest, AGradientLiesBehindEverything) {
    AddCube({0, 0, 250}, Vector3(2), green);
    auto& background = camera.Owner().Add<GradientBackground>();
    background.gradient = Gradient({{0, red}, {1, blue}}, {});
    struct Case {
        GradientKind kind;
        Vector2 redPlace, bluePlace;
    };
    // For the two straight gradients, the places also differ along the other axis, the opposite
    // way, so a gradient along the wrong axis would swap the colours. The radial one is read
    // beside the cube, which covers the middle up to 1 metre.
    const Case cases[] = {
        {GradientKind::Vertical, {4, -4}, {-4, 4.9f}},
        {GradientKind::Horizontal, {-4, 4}, {4.9f, -4}},
        {GradientKind::Radial, {2, 2}, {4.9f, 4.9f}},
    };
    for (const Case& c : cases) {
        background.kind = c.kind;
        const auto picture = Draw();
        EXPECT_EQ(At(*picture, 0, 0), "#00FF00") << NameOf(c.kind);
        EXPECT_GT(Colour::Parse(At(*picture, c.redPlace.x, c.redPlace.y))->r, 0.5f) << NameOf(c.kind);
        EXPECT_GT(Colour::Parse(At(*picture, c.bluePlace.x, c.bluePlace.y))->b, 0.5f) << NameOf(c.kind);
    }
}

TEST_F(DrawingTest, TransparentThingsLieByLayerThenOrderThenDistance) {
    struct Case {
        const char* name;
        int layer, order;
        float distance;
        bool isOnTop;
    };
    // Smaller z is nearer to the camera at z = -10. Layer outweighs order, and order outweighs
    // distance: the last case wins by its layer although the other two are against it.
    const Case cases[] = {
        {"nearer", 0, 0, -1, true},
        {"farther", 0, 0, 1, false},
        {"farther, higher order", 0, 1, 1, true},
        {"nearer, lower order", 0, -1, -1, false},
        {"higher layer, lower order", 1, -5, 1, true},
    };
    const auto add = [](const Vector3& at, const Colour& colour) -> SpriteRenderer& {
        SceneObject& object = SceneObject::Create("sprite");
        object.Pose().SetPosition(at);
        auto& sprite = object.Add<SpriteRenderer>();
        sprite.colour = colour;
        return sprite;
    };
    float x = -4;
    for (const Case& c : cases) {
        SpriteRenderer& tried = add({x, 0, c.distance}, red);
        tried.sortingLayer = c.layer;
        tried.sortingOrder = c.order;
        // The rival at the same x, with layer and order left as they are.
        add({x, 0, 0}, blue);
        x += 2;
    }
    const auto picture = Draw();
    x = -4;
    for (const Case& c : cases) {
        EXPECT_EQ(At(*picture, x, 0), c.isOnTop ? "#FF0000" : "#0000FF") << c.name;
        x += 2;
    }
}

TEST_F(DrawingTest, SmokeFadesWhereItTouchesSolidThings) {
    AddCube({0, 0, 5}, Vector3(8), red);  // its face is at z = 1
    SceneObject& object = SceneObject::Create("smoke");
    object.Pose().SetPosition({0, 0, 0.75f});
    auto& smoke = object.Add<SpriteRenderer>();
    smoke.colour = blue;
    auto material = std::make_shared<Material>("Sprite");
    material->SetKeyword("FADES_AT_SOLIDS", true);
    smoke.SetSharedMaterial(material);

    EXPECT_EQ(At(*Draw(), 0, 0), "#0000FF") << "nobody knows how far the cube is";
    camera.makesDepthPicture = true;
    // The smoke is 0.25 metres before the face, where half of it is left, so red and blue mix
    // evenly. Both projections are tried because stored depth grows evenly with distance in one
    // and not in the other.
    for (const bool isOrthographic : {true, false}) {
        camera.isOrthographic = isOrthographic;
        const Colour half = *Colour::Parse(At(*Draw(), 0, 0));
        EXPECT_NEAR(half.b, 0.5f, 0.03f);
        EXPECT_NEAR(half.r, 0.5f, 0.03f);
    }
}

// A reward stands on top of its screen, whole, though a wall of the level and the panel are before it.
TEST_F(DrawingTest, LateGeometryIsSeenOverScreens) {
    camera.SetSees(Layer::LateGeometry, false);
    camera.SetSees(Layer::UI, false);
    // Clearing the depth alone keeps the red wall in the picture but forgets how near it is.
    // Otherwise the wall, with its face at z = -5.5, would hide the green cube, whose face is at z
    // = 1.
    Camera& screens = AddCamera(5, CameraClear::Depth);
    screens.SetLayers({Layer::UI});
    AddCamera(10, CameraClear::Nothing).SetLayers({Layer::LateGeometry});

    AddCube({0, 0, -5}, {9, 9, 1}, red);
    AddCube({0, 0, 3}, {4, 4, 4}, green).SetLayer(Layer::LateGeometry);
    SceneObject& canvas = TreeCopy::CreateDetached("canvas", ClassOf<RectTransform>());
    SceneObject& panel = TreeCopy::CreateDetached("panel", ClassOf<RectTransform>());
    TreeCopy::AttachDetached(panel, canvas);
    canvas.SetLayer(Layer::UI, true);
    canvas.Add<Canvas>().camera = &screens;
    panel.Add<Image>().colour = blue;
    // 40 of 64 pixels are 6.25 metres, so the panel ends at x = 3.125: (2.5, 2.5) lies on it
    // beside the cube, and (4, 4) on the wall.
    static_cast<RectTransform&>(panel.Pose()).SetSize({40, 64});
    TreeCopy::Join(canvas, nullptr);

    const auto picture = Draw();
    EXPECT_EQ(At(*picture, 0, 0), "#00FF00");
    EXPECT_EQ(At(*picture, 1.8f, 1.8f), "#00FF00");
    EXPECT_EQ(At(*picture, 2.5f, 2.5f), "#0000FF");
    EXPECT_EQ(At(*picture, 4, 4), "#FF0000");
}

TEST_F(DrawingTest, AnOutlinedLetterFadesAsOnePiece) {
    auto& label = SceneObject::Create("label").Add<WorldLabel>();
    label.text = "E";
    label.size = 9;
    label.outlineColour = red;
    label.outlineDrop = 0.06f;
    const auto drawnWith = [&](float alpha) {
        label.colour = green.WithAlpha(alpha);
        return Draw()->Pixels();
    };
    const auto gone = drawnWith(0), whole = drawnWith(1), half = drawnWith(0.5f);
    // A label that draws nothing would pass the comparison below, so that is ruled out first.
    ASSERT_NE(whole, gone);
    int wrong = 0;
    // Half opacity must be the mean of none and full, give or take 40. If letter and outline were
    // blended one after the other, red would shine through the letter: 255 * 0.5 * 0.5 is about 64
    // where 0 is expected.
    for (size_t i = 0; i < half.size(); ++i) wrong += std::abs(half[i] - (gone[i] + whole[i]) / 2) > 40;
    EXPECT_EQ(wrong, 0);
}

TEST_F(DrawingTest, TheSunThrowsShadowsOnWhatReceivesThem) {
    SceneObject& sun = SceneObject::Create("sun");
    sun.Pose().SetForward({0, 0, 1});
    sun.Add<DirectionalLight>();
    SceneObject& wall = AddCube({0, 0, 5}, {9, 9, 1}, Colour::White, "Toy");
    wall.Get<MeshRenderer>()->SetCastsShadows(false);
    AddCube({0, 0, -12}, Vector3(2), red, "Toy");  // behind the camera: only its shadow is seen

    const auto shaded = Draw();
    // The light runs straight along z, so the shadow falls on the middle and (3, 3) stays lit
    // until the second cube comes.
    EXPECT_LT(BrightnessAt(*shaded, 0, 0), BrightnessAt(*shaded, 3, 3) * 0.9f);
    AddCube({3, 3, -12}, {-2, 2, 2}, red, "Toy");
    const auto both = Draw();
    EXPECT_LT(BrightnessAt(*both, 3, 3), BrightnessAt(*both, 3, -3) * 0.9f) << "a mirrored one that came later";
    wall.Get<MeshRenderer>()->SetReceivesShadows(false);
    const auto plain = Draw();
    EXPECT_FLOAT_EQ(BrightnessAt(*plain, 0, 0), BrightnessAt(*plain, 3, 3));
}

TEST_F(DrawingTest, AShadowFallsInFromAboveThePicture) {
    SceneObject& sun = SceneObject::Create("sun");
    sun.Pose().SetForward(glm::normalize(Vector3(0, -1, 1)));
    sun.Add<DirectionalLight>();
    AddCube({0, 0, 5}, {9, 9, 1}, Colour::White, "Toy").Get<MeshRenderer>()->SetCastsShadows(false);
    // From z = -2.5 to the wall's face at 4.5 the light goes 7 metres on and 7 down, so the shadow
    // falls at y = 0. The cube itself, from y = 6 to 8, is above the picture, which ends at 5.
    AddCube({0, 7, -2.5f}, Vector3(2), red, "Toy");

    const auto picture = Draw();
    EXPECT_LT(BrightnessAt(*picture, 0, 0), BrightnessAt(*picture, 3, 0) * 0.9f);
}

TEST_F(DrawingTest, PicturesOfFilesShowTheirColoursAndLeaveTheMemory) {
    camera.background = blue;
    const TestFolder folder;
    struct Case {
        const char* name;
        Colour pixel;
        const char* seen;  // before blue
    };
    // An opacity of 51 is a fifth. White adds 51 (0x33) to red and green, and blue stays 255; grey
    // 170 adds 34 (0x22), and blue becomes 34 + 204 = 238 (0xEE).
    const Case cases[] = {
        {"colours", Colour::FromBytes(255, 128, 0), "#FF8000"},
        {"greys", Colour::FromBytes(128, 128, 128), "#808080"},
        {"white with opacity", Colour::FromBytes(255, 255, 255, 51), "#3333FF"},
        {"grey with opacity", Colour::FromBytes(170, 170, 170, 51), "#2222EE"},
    };
    auto& sprite = SceneObject::Create("sprite").Add<SpriteRenderer>();
    for (const Case& c : cases) {
        const auto byte = [](float share) { return static_cast<uint8_t>(std::lround(share * 255)); };
        std::vector<uint8_t> rgba;
        for (int i = 0; i < 200 * 200; ++i) {
            for (const float part : {c.pixel.r, c.pixel.g, c.pixel.b, c.pixel.a}) rgba.push_back(byte(part));
        }
        Picture(200, 200, rgba).SavePng(folder / "picture.png");
        sprite.picture = Picture::FromFile(folder / "picture.png");
        ASSERT_TRUE(sprite.picture) << c.name;
        EXPECT_EQ(At(*Draw(), 0, 0), c.seen) << c.name;
        // The pixels take 160,000 bytes and the limit is 240,000, which leaves no room for a
        // second full copy. They must still come back unchanged when asked for.
        EXPECT_LT(sprite.picture->MemoryUse(), rgba.size() * 3 / 2) << c.name;
        EXPECT_TRUE(sprite.picture->Pixels() == rgba) << c.name;
    }
}

TEST_F(DrawingTest, APictureThatCantBeReadAgainIsWhite) {
    const TestFolder folder;
    Picture(2, 2, std::vector<uint8_t>(16)).SavePng(folder / "picture.png");
    const auto picture = Picture::FromFile(folder / "picture.png");
    EXPECT_EQ(picture->ForCard()->levels[0].width, 2);
    std::filesystem::remove(folder / "picture.png");
    // Starts after the first reading, so the one error counted belongs to the second.
    LogCapture log;
    EXPECT_EQ(picture->ForCard()->levels[0].width, 1) << "as a new window asks for it";
    EXPECT_EQ(log.Count(LogLevel::Error), 1);
}

// A PNG of one pixel, with data for so many times 258 more, packed as tightly as the format can.
static std::string PictureWithTooMuchData(int times) {
    std::string packed = "\x78\x01";
    int count = 0;
    // Takes bits in the order in which deflate reads them, filling each byte from its lowest bit.
    const auto add = [&](std::string_view bits) {
        for (const char bit : bits) {
            if (count % 8 == 0) packed += '\0';
            packed.back() = static_cast<char>(packed.back() | (bit == '1') << count++ % 8);
        }
    };
    // Opens a final block with fixed codes and writes one zero byte. Each round then adds 13 bits
    // that repeat the byte before 258 times.
    add("11000110000");
    while (times-- > 0) add("1100010100000");
    add("0000000");

    // Put where the format has its checksums; the small file is expected to be read all the same.
    const std::string unchecked = "sums";
    const auto chunk = [&](const std::string& type, const std::string& data) {
        std::string length;
        for (int shift = 24; shift >= 0; shift -= 8) length += static_cast<char>(data.size() >> shift & 0xff);
        return length + type + data + unchecked;
    };
    // The length is given because the text would otherwise end at its first zero byte.
    const std::string header("\0\0\0\1\0\0\0\1\x8\0\0\0\0", 13);
    return "\x89PNG\r\n\x1a\n" + chunk("IHDR", header) + chunk("IDAT", packed + unchecked) + chunk("IEND", "");
}

TEST(PictureTest, ASmallFileCannotUnpackToGigabytes) {
    // 600,000 rounds make a file of under 1 MB that would unpack to about 155 million bytes,
    // though its header speaks of one pixel. One round gives 259 bytes, already more than the
    // pixel needs, and is accepted.
    for (const auto& [times, isRead] : {std::pair(1, true), {600'000, false}}) {
        const std::string file = PictureWithTooMuchData(times);
        int width = 0, height = 0;
        EXPECT_EQ(!Picture::Decode({file.begin(), file.end()}, width, height).empty(), isRead) << times;
    }
}

TEST_F(DrawingTest, MaterialValuesReachThePicture) {
    AddCube({-3, 0, 0}, Vector3(2), red, "Unlit/Shader+SkipRender");
    SceneObject& limited = AddCube({0, 0, 0}, {2, 8, 2}, Colour::Black, "Toy");
    SceneObject& other = AddCube({3, 0, 0}, {2, 8, 2}, Colour::Black, "Toy");
    // Global values hold where a material sets none itself: the middle cube has its line at y = 2,
    // while the right one's own origin puts it at y = -2.
    Material::SetGlobalVector("_LimitZoneOrigin", {0, 2, 0, 0});
    Material::SetGlobalFloat("_LimitZoneWidth", 0.5f);
    limited.Get<MeshRenderer>()->OwnMaterial().SetKeyword("F_LIMIT_ZONE", true);
    other.Get<MeshRenderer>()->OwnMaterial().SetKeyword("F_LIMIT_ZONE", true);
    other.Get<MeshRenderer>()->OwnMaterial().SetVector("_LimitZoneOrigin", {0, -2, 0, 0});

    const auto picture = Draw();
    EXPECT_EQ(At(*picture, -3, 0), "#000000") << "a shader that draws nothing";
    EXPECT_GT(BrightnessAt(*picture, 0, 2), 2.5f) << "the limit line where it is for all";
    EXPECT_LT(BrightnessAt(*picture, 0, -2), 0.5f);
    EXPECT_GT(BrightnessAt(*picture, 3, -2), 2.5f) << "the limit line where this material has it";
    EXPECT_LT(BrightnessAt(*picture, 3, 2), 0.5f);
}

TEST(MaterialTest, ACopySharesTheMaterialUntilItAsksForItsOwn) {
    Runtime runtime;
    const auto shared = std::make_shared<Material>();
    auto& first = SceneObject::Create("first").Add<MeshRenderer>();
    first.SetSharedMaterial(shared);
    // The first call gives this renderer a copy of its own, so the shared material stays white.
    first.OwnMaterial().SetColour(red);
    EXPECT_EQ(shared->GetColour(), Colour::White);

    // The new renderer points at the same material as first and sees its changes, until its own
    // call of OwnMaterial parts them.
    MeshRenderer& half = Instantiate(first);
    first.OwnMaterial().SetColour(blue);
    EXPECT_EQ(half.SharedMaterial()->GetColour(), blue);
    half.OwnMaterial().SetColour(green);
    EXPECT_EQ(first.SharedMaterial()->GetColour(), blue);

    const Material* own = &first.OwnMaterial();
    // The first entry is still the renderer's own material, so OwnMaterial must hand out that one
    // and not copy it again.
    first.SetSharedMaterials({first.SharedMaterial(), shared});
    EXPECT_EQ(&first.OwnMaterial(), own) << "another part was added, as by a cut";
}

TEST(ModelTest, ModelsComeTheRightWayRound) {
    Runtime runtime;
    const auto whole = Resources::Load<Mesh>("Models/Cannons/Star");
    const auto barrel = Resources::Load<Mesh>("Models/Cannons/Star:Barrel");
    ASSERT_TRUE(whole && barrel);
    // The name after the colon picks one part of the model, and an unknown one gives null instead
    // of the whole.
    EXPECT_FALSE(Resources::Load<Mesh>("Models/Cannons/Star:Handle"));
    EXPECT_LT(barrel->TriangleCount(), whole->TriangleCount());

    for (const Mesh* mesh : {whole.get(), barrel.get()}) {
        float volume = 0;
        int lookingIn = 0;
        const Mesh::Triangles& corners = mesh->SubMesh(0);
        for (size_t i = 0; i < corners.size(); i += 3) {
            const Vertex &a = mesh->Vertices()[corners[i]], &b = mesh->Vertices()[corners[i + 1]],
                         &c = mesh->Vertices()[corners[i + 2]];
            const Vector3 out = glm::cross(b.position - a.position, c.position - a.position);
            // Each triangle forms a pyramid with the origin, whose volume has a sign. Over a
            // closed mesh they add up to its volume, positive if the triangles wind outwards and
            // negative if the model is inside out.
            volume += glm::dot(a.position, out) / 6;
            lookingIn += glm::dot(out, a.normal + b.normal + c.normal) < 0;
        }
        EXPECT_GT(volume, 0);
        // Fewer than one triangle in a hundred may disagree with its normals. Whole-number
        // division makes the limit 0 for a mesh of under 100 triangles, which could then not pass.
        EXPECT_LT(lookingIn, static_cast<int>(corners.size()) / 3 / 100);
    }
}

TEST(ParticleTest, StoppedOnesFadeAndTheEffectGoes) {
    Runtime runtime;
    SceneObject& object = SceneObject::Create("effect");
    // The effect is destroyed in the last steps, after which sparks must not be used; this Ref
    // turns false instead.
    const Ref<SceneObject> effect = &object;
    auto& sparks = object.Add<ParticleSystem>();
    sparks.rate = 100;
    sparks.life = {0.5f, 0.5f};
    sparks.whenFinished = WhenFinished::Destroy;

    runtime.StepFor(1);
    // 100 a second, each living half a second, settle at 50. A quarter second after Stop half of
    // them are gone, and after 0.55 seconds none is left.
    EXPECT_NEAR(static_cast<double>(sparks.Count()), 50, 3);
    sparks.Stop();
    runtime.StepFor(0.25f);
    EXPECT_FALSE(sparks.IsPlaying());
    EXPECT_NEAR(static_cast<double>(sparks.Count()), 25, 3);
    runtime.StepFor(0.3f);
    EXPECT_FALSE(effect);
}

TEST_F(DrawingTest, ALoopGivesOutItsBurstsInEveryRound) {
    auto& sparks = SceneObject::Create("effect").Add<ParticleSystem>();
    sparks.rate = 0;
    sparks.bursts = {{0, 1}, {0.5f, 1}};
    // Longer than the run, so Count is the number ever given out: with rounds of one second, the
    // bursts at 0, 0.5, 1, 1.5, 2 and 2.5.
    sparks.life = {9, 9};
    sparks.pictureColumns = 0;  // a template's slip
    runtime.StepFor(2.7f);
    EXPECT_EQ(sparks.Count(), 6u);
    Draw();
}

TEST(ParticleTest, CallsReachTheSystemsBelow) {
    Runtime runtime;
    SceneObject& object = SceneObject::Create("effect");
    auto& flash = object.Add<ParticleSystem>();
    // Hangs below flash, so calls on flash reach it too unless they are given false.
    auto& smoke = SceneObject::Create("smoke", &object.Pose()).Add<ParticleSystem>();
    for (ParticleSystem* system : {&flash, &smoke}) {
        system->rate = 0;
        system->bursts = {{0, 10}, {0.5f, 10}};
        system->isLooping = false;
        system->life = {5, 5};
    }
    runtime.Step();
    EXPECT_EQ(smoke.Count(), 10u);
    // The jump passes the second burst at 0.5, which adds 10 to the 10 already there.
    flash.GoTo(0.6f);
    EXPECT_EQ(smoke.Count(), 20u);
    flash.Stop(false);
    EXPECT_TRUE(smoke.IsPlaying());
    flash.Stop();
    // Back at the start both systems are empty, so Play(false) fills flash alone and smoke stays
    // at 0.
    flash.GoTo(0);
    EXPECT_FALSE(flash.IsAlive());
    flash.Play(false);
    runtime.Step();
    EXPECT_EQ(flash.Count(), 10u);
    EXPECT_EQ(smoke.Count(), 0u);
}
