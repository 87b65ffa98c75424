#pragma once
#include "engine/drawing/CanvasPainter.h"
#include "engine/drawing/Picture.h"
#include "engine/drawing/Renderable.h"
#include "engine/maths/Curve.h"
#include "engine/maths/Random.h"

#include <vector>

namespace Engine {

// Where new particles appear and which way they go: out of a cone's tip along forward, away from a sphere's or
// circle's middle, or straight forward from anywhere in a box.
ENGINE_ENUM(ParticleShape, int, Cone = 0, Sphere, Box, Circle)

// World: a particle stays where it is when its object moves on. Local: it goes along.
ENGINE_ENUM(ParticleSpace, int, World = 0, Local)

// Camera: flat towards the viewer. Speed: the same, but stretched along its way. Tumbling: turns in the air like paper.
ENGINE_ENUM(ParticleFacing, int, Camera = 0, Speed, Tumbling)

ENGINE_ENUM(WhenFinished, int, Nothing = 0, Deactivate, Destroy)

// A number that each particle picks for itself.
struct RandomRange {
    float from = 0, to = 0;
    static void Describe(Describer<RandomRange>& type);
};

// Many small pictures that fly, fade and fall: sparks, shavings, confetti, smoke.
//
// An effect is often several systems below one another, so the calls reach those below too unless told otherwise.
// All measures are the object's own: a smaller object has a smaller effect.
class ParticleSystem final : public Renderable {
public:
    static void Describe(Describer<ParticleSystem>& type);

    void Play(bool withChildren = true);
    void Stop(bool withChildren = true);                 // no new ones; the living go their way and fade
    void Clear(bool withChildren = true);                // the living vanish at once
    void GoTo(float seconds, bool withChildren = true);  // as it looks that long after Play; 0 clears it
    bool IsPlaying() const { return isPlaying; }         // gives out particles, or will after its delay
    bool IsAlive(bool withChildren = true) const;        // is playing, or still shows some
    size_t Count() const { return particles.size(); }

    // How they are made.
    float duration = 1;  // seconds, after which it starts over or ends
    bool isLooping = true;
    bool playsOnEnable = true;
    float delay = 0;
    float rate = 10;         // a second
    float ratePerMetre = 0;  // of the way that the object goes
    struct Burst {
        float time = 0;
        int count = 10;
        static void Describe(Describer<Burst>& type);
    };
    std::vector<Burst> bursts;
    int maxCount = 1000;
    ParticleShape shape = ParticleShape::Cone;
    float coneAngle = 25;  // degrees between the axis and the side
    float radius = 0;      // of the cone's tip, sphere or circle
    Vector3 boxSize{1};

    // What each one is like.
    RandomRange life{1, 1};  // seconds
    RandomRange speed{1, 1};
    RandomRange size{0.2f, 0.2f};
    RandomRange angle{0, 0};  // degrees
    RandomRange spin{0, 0};   // degrees a second
    Gradient colours;         // each takes one from anywhere in it; white when it has no keys

    // How it changes while it lives.
    Gradient colourOverLife;  // multiplies its colour
    Curve sizeOverLife;       // share of its size; without keys it stays
    Vector3 gravity{0};       // pulls the same way however the object is turned
    float drag = 0;           // share of the speed lost in a second
    ParticleSpace space = ParticleSpace::World;
    ParticleFacing facing = ParticleFacing::Camera;
    float stretch = 0;  // seconds of its way that it is long; for ParticleFacing::Speed
    float aspect = 1;   // length by width

    std::shared_ptr<Picture> picture;
    int pictureColumns = 1, pictureRows = 1;  // several drawings in one picture; each particle takes one
    bool glows = false;                       // adds its light to what is behind
    bool ignoresTimeScale = false;
    WhenFinished whenFinished = WhenFinished::Nothing;

private:
    struct Particle {
        Vector3 position, velocity;
        float age, life, size, angle, spin;
        Vector3 axis;  // of the tumbling
        Colour colour;
        int frame;
    };

    void OnShow() override;
    void OnHide() override;
    void OnLateUpdate() override;
    void Show(DrawList& list) override;

    void Begin();
    void Advance(float seconds);
    void Move(float seconds);
    void Emit(float seconds);
    struct Start {
        Vector3 place, way;  // in its own space
    };
    Start ChooseStart();
    void Add(const Vector3& from, float age);
    void Finish();
    template <class Call>
    static void ForEach(Transform& tree, Call call);

    void AddQuad(const Particle& particle, const DrawList& list);

    std::vector<Particle> particles;
    std::vector<CanvasVertex> vertices;
    std::vector<uint16_t> indices;
    Random random;
    bool isPlaying = false;
    bool isUnfinished = false;  // has played since it last finished
    float time = 0;             // since Play or since it started over; negative while it waits
    float owed = 0;             // parts of a particle that are due
    Vector3 lastPosition{0};
};

}  // namespace Engine
