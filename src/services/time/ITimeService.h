#pragma once
#include <cstdint>

namespace Tambrel {

// The game's clock. It slows down and stops with the time scale.
class ITimeService {
public:
    virtual ~ITimeService() = default;

    virtual float TimeScale() const = 0;
    virtual void SetTimeScale(float scale) = 0;
    virtual float FixedDeltaTime() const = 0;  // seconds of one physics step
    virtual void SetFixedDeltaTime(float seconds) = 0;
    virtual float DeltaTime() const = 0;    // seconds of this frame
    virtual float GameTime() const = 0;     // seconds since the start
    virtual int64_t Timestamp() const = 0;  // seconds since 1970, of the real clock
};

}  // namespace Tambrel
