#include "engine/drawing/ParticleSystem.h"

#include "engine/core/Run.h"
#include "engine/drawing/DrawList.h"
#include "engine/loop/Time.h"
#include "engine/maths/Rotation.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr int mostParticles = 16000;  // four vertices each, counted in 16 bits
constexpr float longestStep = 1.0f / 30;

float ScaleOf(const Transform& pose) { return glm::length(Vector3(pose.LocalToWorld()[0])); }

}  // namespace

void RandomRange::Describe(Describer<RandomRange>& type) { ENGINE_FIELDS(RandomRange, from, to); }

void ParticleSystem::Burst::Describe(Describer<Burst>& type) { ENGINE_FIELDS(Burst, time, count); }

void ParticleSystem::Describe(Describer<ParticleSystem>& type) {
    type.Base<Renderable>();
    ENGINE_FIELDS(ParticleSystem, duration, isLooping, playsOnEnable, delay, rate, ratePerMetre, bursts, maxCount,
                  shape, coneAngle, radius, boxSize, life, speed, size, angle, spin, colours, colourOverLife,
                  sizeOverLife, gravity, drag, space, facing, stretch, aspect, picture, pictureColumns, pictureRows,
                  glows, ignoresTimeScale, whenFinished);
}
ENGINE_REGISTER(ParticleSystem);

template <class Call>
void ParticleSystem::ForEach(Transform& tree, Call call) {
    for (Component* component : tree.Owner().Components()) {
        if (auto* system = dynamic_cast<ParticleSystem*>(component)) call(*system);
    }
    for (Transform* child : tree.Children()) ForEach(*child, call);
}

void ParticleSystem::Play(bool withChildren) {
    if (withChildren) ForEach(Pose(), [](ParticleSystem& system) { system.Begin(); });
    else Begin();
}

void ParticleSystem::Begin() {
    if (isPlaying) return;
    isPlaying = isUnfinished = true;
    time = -delay;
    owed = 0;
    lastPosition = Pose().Position();
}

void ParticleSystem::Stop(bool withChildren) {
    isPlaying = false;
    if (withChildren) ForEach(Pose(), [](ParticleSystem& system) { system.isPlaying = false; });
}

void ParticleSystem::Clear(bool withChildren) {
    particles.clear();
    if (withChildren) ForEach(Pose(), [](ParticleSystem& system) { system.particles.clear(); });
}

void ParticleSystem::GoTo(float seconds, bool withChildren) {
    const auto go = [seconds](ParticleSystem& system) {
        const bool wasPlaying = std::exchange(system.isPlaying, false);
        system.particles.clear();
        system.Begin();
        for (float left = seconds; left > 0; left -= longestStep) system.Advance(std::min(left, longestStep));
        system.isPlaying = wasPlaying && system.isPlaying;
    };
    if (withChildren) ForEach(Pose(), go);
    else go(*this);
}

bool ParticleSystem::IsAlive(bool withChildren) const {
    bool isAlive = isPlaying || !particles.empty();
    if (withChildren && !isAlive) {
        ForEach(Pose(), [&](const ParticleSystem& system) { isAlive |= system.IsAlive(false); });
    }
    return isAlive;
}

void ParticleSystem::OnShow() {
    // Chance of its own: how an effect looks must not change how the game goes.
    static Engine::PerRun<uint64_t> shown;
    random.Seed(++*shown);
    if (playsOnEnable) Begin();
}

void ParticleSystem::OnHide() {
    isPlaying = isUnfinished = false;
    particles.clear();
}

void ParticleSystem::OnLateUpdate() {
    const float seconds = ignoresTimeScale ? Time::UnscaledDelta() : Time::Delta();
    if (seconds > 0 && (isPlaying || !particles.empty())) Advance(seconds);
    if (isUnfinished && !IsAlive()) Finish();
}

void ParticleSystem::Finish() {
    isUnfinished = false;
    if (whenFinished == WhenFinished::Deactivate) Owner().SetActive(false);
    if (whenFinished == WhenFinished::Destroy) Owner().Destroy();
}

void ParticleSystem::Advance(float seconds) {
    Move(seconds);
    if (isPlaying) Emit(seconds);
}

void ParticleSystem::Move(float seconds) {
    Vector3 pull = gravity * seconds;
    if (space == ParticleSpace::Local) pull = Pose().DirectionToLocal(pull);
    else pull *= ScaleOf(Pose());
    const float kept = drag > 0 ? std::exp(-drag * seconds) : 1;
    for (Particle& particle : particles) {
        particle.age += seconds;
        particle.velocity = (particle.velocity + pull) * kept;
        particle.position += particle.velocity * seconds;
        particle.angle += particle.spin * seconds;
    }
    std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.life; });
}

void ParticleSystem::Emit(float seconds) {
    const float before = time;
    time += seconds;
    const Vector3 here = Pose().Position();
    const Vector3 from = std::exchange(lastPosition, here);
    if (time < 0) return;

    // Those of this step left one after the other, along the way that the object went.
    const float worked = std::min(seconds, time);
    owed += rate * worked + ratePerMetre * glm::distance(from, here);
    const int count = static_cast<int>(owed);
    owed -= static_cast<float>(count);
    for (int i = 0; i < count; ++i) {
        const float share = (static_cast<float>(i) + 0.5f) / static_cast<float>(count);
        Add(glm::mix(here, from, share), worked * share);
    }
    const auto addBurstsSince = [&](float start) {
        for (const Burst& burst : bursts) {
            if (burst.time < start || burst.time >= time) continue;
            for (int i = 0; i < burst.count; ++i) Add(here, 0);
        }
    };
    addBurstsSince(std::max(before, 0.0f));

    if (time < duration) return;
    isPlaying = isLooping;
    if (!isLooping) return;
    time = std::fmod(time, std::max(duration, 0.01f));
    addBurstsSince(0);
}

ParticleSystem::Start ParticleSystem::ChooseStart() {
    switch (shape) {
        case ParticleShape::Cone: {
            const Vector2 aside = random.InUnitCircle();
            const float angle = glm::radians(coneAngle);
            return {Vector3(aside * radius, 0), Vector3(aside * std::sin(angle), std::cos(angle))};
        }
        case ParticleShape::Sphere: {
            const Vector3 way = random.OnUnitSphere();
            return {way * (radius * random.Unit()), way};
        }
        case ParticleShape::Circle: {
            const float angle = random.Float(0, 2 * glm::pi<float>());
            const Vector3 way(std::cos(angle), std::sin(angle), 0);
            return {way * radius, way};
        }
        case ParticleShape::Box: break;
    }
    return {(Vector3(random.Unit(), random.Unit(), random.Unit()) - 0.5f) * boxSize, Direction::Forward};
}

void ParticleSystem::Add(const Vector3& from, float age) {
    if (particles.size() >= static_cast<size_t>(std::clamp(maxCount, 0, mostParticles))) return;
    const auto pick = [this](const RandomRange& range) { return random.Float(range.from, range.to); };
    const auto [place, way] = ChooseStart();

    Particle particle{};
    particle.velocity = Normalise(way) * pick(speed);
    particle.position = place;
    particle.size = pick(size);
    if (space == ParticleSpace::World) {
        particle.velocity = Pose().VectorToWorld(particle.velocity);
        particle.position = from + Pose().VectorToWorld(place);
        particle.size *= ScaleOf(Pose());
    }
    particle.position += particle.velocity * age;
    particle.age = age;
    particle.life = std::max(pick(life), 0.001f);
    particle.angle = pick(angle);
    particle.spin = pick(spin);
    particle.axis = random.OnUnitSphere();
    particle.colour = colours.Colours().empty() ? Colour::White : colours.At(random.Unit());
    particle.frame = random.Int(0, std::max(1, pictureColumns * pictureRows));
    particles.push_back(particle);
}

void ParticleSystem::Show(DrawList& list) {
    if (particles.empty()) return;
    vertices.clear();
    indices.clear();
    for (const Particle& particle : particles) AddQuad(particle, list);
    list.Add(*this, vertices, indices, picture.get(), Pose().Position(), glows);
}

void ParticleSystem::AddQuad(const Particle& particle, const DrawList& list) {
    const View& eye = list.Eye();
    const float age = particle.age / particle.life;
    Vector3 middle = particle.position, velocity = particle.velocity;
    float width = particle.size * (sizeOverLife.Keys().empty() ? 1 : sizeOverLife.At(age));
    if (space == ParticleSpace::Local) {
        middle = Pose().PointToWorld(middle);
        velocity = Pose().VectorToWorld(velocity);
        width *= ScaleOf(Pose());
    }
    Colour colour = particle.colour;
    if (!colourOverLife.Colours().empty() || !colourOverLife.Alphas().empty()) {
        colour = colour * colourOverLife.At(age);
    }

    Vector3 right = eye.right, up = eye.up;
    float length = width * aspect;
    if (facing == ParticleFacing::Speed) {
        const Vector3 side = Normalise(glm::cross(velocity, eye.position - middle));
        if (side != Vector3(0)) {
            right = side;
            up = Normalise(velocity);
            length += glm::length(velocity) * stretch;
        }
    } else if (facing == ParticleFacing::Tumbling) {
        const Quaternion turn = FromAxis(particle.axis, particle.angle);
        right = turn * Direction::Right;
        up = turn * Direction::Up;
        // Paper flickers as it turns in the light.
        const float light = 0.75f + 0.25f * std::abs((turn * Direction::Forward).y);
        colour = {colour.r * light, colour.g * light, colour.b * light, colour.a};
    } else if (particle.angle != 0) {
        const float angle = glm::radians(particle.angle);
        right = eye.right * std::cos(angle) + eye.up * std::sin(angle);
        up = eye.up * std::cos(angle) - eye.right * std::sin(angle);
    }
    right *= width * 0.5f;
    up *= length * 0.5f;

    const int columns = std::max(1, pictureColumns);
    const Vector2 frameSize = 1.0f / Vector2(columns, std::max(1, pictureRows));
    const Vector2 frame = Vector2(particle.frame % columns, particle.frame / columns) * frameSize;
    const Vector4 shown = ToVector(colour);
    const auto first = static_cast<uint16_t>(vertices.size());
    vertices.push_back({middle - right - up, frame, shown});
    vertices.push_back({middle + right - up, frame + Vector2(frameSize.x, 0), shown});
    vertices.push_back({middle - right + up, frame + Vector2(0, frameSize.y), shown});
    vertices.push_back({middle + right + up, frame + frameSize, shown});
    for (const int corner : {0, 2, 1, 1, 2, 3}) indices.push_back(static_cast<uint16_t>(first + corner));
}

}  // namespace Engine
