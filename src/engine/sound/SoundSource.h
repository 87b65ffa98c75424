#pragma once
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"
#include "engine/sound/MixerGroup.h"
#include "engine/sound/SoundClip.h"

namespace Engine {

// How a sound gets softer with distance: as in nature, evenly down to nothing, or as the source's curve says.
ENGINE_ENUM(SoundRollOff, int, Logarithmic = 0, Linear, Custom)

// Plays one clip, from where its object is.
//
// The position runs on the frame loop's real time, with or without a loudspeaker. It is above 0 from the first step
// after `Play` on, however short the clip is, and 0 again after the end: that is how others see that it has ended.
class SoundSource final : public Component {
public:
    static void Describe(Describer<SoundSource>& type);

    std::shared_ptr<SoundClip> clip;
    std::shared_ptr<MixerGroup> group;
    float volume = 1;  // 0 to 1
    float pitch = 1;   // -3 to 3: speed and height; below 0 it plays backwards
    bool loop = false;
    bool mute = false;  // plays on unheard
    bool playsWhenEnabled = false;
    int priority = 128;  // 0 to 256; when there is too much to hear, the highest numbers are left out

    float pan = 0;            // -1 left, 1 right
    float spatialBlend = 0;   // 0 is heard the same everywhere, 1 from where the object is
    float minDistance = 1;    // up to here it is at its loudest
    float maxDistance = 500;  // from here on it gets no softer
    SoundRollOff rollOff = SoundRollOff::Logarithmic;
    Curve rollOffCurve = Curve::Constant(1);  // of the volume, by the distance as a share of maxDistance
    float spread = 0;                         // degrees; 360 surrounds the listener
    float dopplerLevel = 1;                   // how much its pitch changes when it flies past

    void Play();  // from the start, also while it plays
    void Pause();
    void Resume();
    void Stop();
    bool IsPlaying() const { return state == State::Playing; }

    float Position() const { return static_cast<float>(position); }  // seconds
    void SetPosition(float seconds);

    // How loud the listener hears it now, from 0 to 1.
    float HeardVolume() const;
    // In which direction the listener hears it, as it is turned.
    Vector3 HeardFrom() const;

private:
    friend class Sound;
    enum class State { Stopped, Playing, Paused };

    void OnEnable() override;
    void OnDisable() override;
    void Advance(float seconds);
    float DistanceToListener() const;

    State state = State::Stopped;
    double position = 0;
    bool isFresh = false;     // no step since it began
    bool isLastStep = false;  // ended in its first step, and stays for one more
    bool hasEnded = false;    // came to its end by itself
    bool wasMoved = true;     // the loudspeaker must start anew
    float startPosition = 0;  // from here
    float heardPitch = 1;
    float lastDistance = -1;  // to the listener, a step ago; below 0 when it has just begun or gone on
};

}  // namespace Engine
