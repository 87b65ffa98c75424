#pragma once
#include "ads/crosspromo/EngineCancellationTokenSource.h"
#include "ads/crosspromo/sources/IAdSource.h"

namespace CrossPromo {

// Starts and stops the loading cycle of its source, so that only one runs at a time.
class AdSourceDirector {
public:
    explicit AdSourceDirector(std::unique_ptr<IAdSource> adSource) : adSource(std::move(adSource)) {}

    IAdSource& AdSource() const { return *adSource; }

    void StartLoadingCycle(ContentProvider& cache);  // nothing while one runs; an error while it shuts down
    Engine::Task<> ShutdownLoadingCycle();

private:
    Engine::Task<> RunAsync(ContentProvider& cache, Engine::CancellationSignal signal);
    void Log(std::string_view message) const;

    std::unique_ptr<IAdSource> adSource;
    std::optional<Engine::Task<>> loadingCycleTask;
    EngineCancellationTokenSource loadingCycleCancellationTokenSource;
    bool isShuttingDown = false;
};

}  // namespace CrossPromo
