#pragma once
#include "engine/core/Run.h"

namespace Engine {

class SoundSource;

// The loudspeaker: mixes all sources as the listener hears them. Without a device everything runs on in time, unheard.
class Sound {
public:
    static void Start(const RuntimeSettings& settings);
    static void Step();
    static void Stop();

    static bool HasDevice();
    static void Hush(bool hush);  // while the game is in the background; everything plays on unheard

private:
    friend class SoundSource;
    static void Add(SoundSource& source);
    static void Remove(SoundSource& source);
    static void Mix();
    static void ChooseHeard();
    static void ReleaseUnheard();
    static void Hear(SoundSource& source, float volume);
};

}  // namespace Engine
