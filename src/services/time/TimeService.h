#pragma once
#include "engine/loop/Time.h"
#include "services/time/DateTimeExtension.h"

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

class EngineTimeService final : public ITimeService {
public:
    float TimeScale() const override { return Engine::Time::Scale(); }
    void SetTimeScale(float scale) override { Engine::Time::SetScale(scale); }
    float FixedDeltaTime() const override { return Engine::Time::FixedStep(); }
    void SetFixedDeltaTime(float seconds) override { Engine::Time::SetFixedStep(seconds); }
    float DeltaTime() const override { return Engine::Time::Delta(); }
    float GameTime() const override { return static_cast<float>(Engine::Time::Now()); }
    int64_t Timestamp() const override { return DateTimeExtension::ToUnixTimestamp(Engine::DateTime::UtcNow()); }
};

}  // namespace Tambrel
