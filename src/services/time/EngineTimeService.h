#pragma once
#include "engine/loop/Time.h"
#include "services/time/DateTimeExtension.h"
#include "services/time/ITimeService.h"

namespace Tambrel {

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
