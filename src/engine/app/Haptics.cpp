#include "engine/app/Haptics.h"

#include "engine/core/Log.h"
#include "engine/core/Run.h"

#include <SDL.h>

namespace Engine {

namespace {

struct Rumble {
    float strength;
    unsigned milliseconds;
};
// By the number of the kind.
constexpr Rumble rumbles[] = {{0.2f, 10}, {0.5f, 40}, {0.6f, 60}, {0.9f, 90},
                              {0.3f, 15}, {0.6f, 25}, {1.0f, 40}, {0, 0}};

struct Motor {
    SDL_Haptic* device = nullptr;
    int counts[std::size(rumbles)] = {};

    Motor() {
        if (!SDL_WasInit(SDL_INIT_VIDEO) || SDL_InitSubSystem(SDL_INIT_HAPTIC) < 0) return;
        if (SDL_NumHaptics() > 0) device = SDL_HapticOpen(0);
        if (device && SDL_HapticRumbleInit(device) < 0) Close();
    }
    ~Motor() { Close(); }
    void Close() {
        if (device) SDL_HapticClose(device);
        device = nullptr;
    }
};
Engine::PerRun<Motor> motor;

// Looking for it takes too long for the frame of the first tap.
[[maybe_unused]] const bool findsMotor = Run::BeforeFirstScene(0, "Haptics", [] { motor.Get(); });

}  // namespace

void Haptics::Play(HapticKind kind) {
    const auto number = static_cast<size_t>(kind);
    if (kind == HapticKind::None || number >= std::size(rumbles)) return;
    ++motor->counts[number];
    if (motor->device) SDL_HapticRumblePlay(motor->device, rumbles[number].strength, rumbles[number].milliseconds);
    else Log::Info("Haptic: " + NameOf(kind) + " (" + std::to_string(motor->counts[number]) + ")");
}

int Haptics::Count(HapticKind kind) {
    const auto number = static_cast<size_t>(kind);
    return number < std::size(rumbles) ? motor->counts[number] : 0;
}

}  // namespace Engine
