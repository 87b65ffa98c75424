#pragma once
#include <algorithm>
#include <cmath>

namespace Tambrel::Obsolete {

// A factor of volume on its way to 1 or to 0. A fade that interrupts another goes on from where that one is.
class SoundFader {
public:
    float Elapsed = 0;  // seconds; its user moves it on

    bool IsFading() const { return Elapsed < fadeDuration; }
    float Fade() const {
        const float done = fadeDuration > 0 ? std::clamp(Elapsed / fadeDuration, 0.0f, 1.0f) : 1;
        return std::clamp(std::lerp(initialValue, targetValue, done), 0.0f, 1.0f);
    }

    void FadeIn(float time) { Begin(0, 1, time); }
    void FadeOut(float time) { Begin(1, 0, time); }
    void Reset() { *this = {}; }

private:
    void Begin(float from, float to, float time) {
        initialValue = IsFading() ? Fade() : from;
        targetValue = to;
        fadeDuration = time;
        Elapsed = 0;
    }

    float fadeDuration = 0, initialValue = 1, targetValue = 1;
};

}  // namespace Tambrel::Obsolete
