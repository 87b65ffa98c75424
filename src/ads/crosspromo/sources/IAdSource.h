#pragma once
#include "ads/crosspromo/AdImpression.h"
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"

namespace CrossPromo {

class ContentProvider;
struct IAdSourcesConfigurationContext;

// Keeps one ad of its type ready, and hands it to a view.
class IAdSource {
public:
    virtual ~IAdSource() = default;

    virtual std::string Identifier() const = 0;
    virtual CrossPromo::AdType AdType() const = 0;
    virtual bool IsShowing() const = 0;
    virtual bool IsAdAvailable() const = 0;

    virtual void Configure(const IAdSourcesConfigurationContext& context) = 0;  // begins with its first record
    // Goes on where it is. Nothing changes when it was never configured, or the context has nothing for it.
    virtual void Refresh(const IAdSourcesConfigurationContext& context) = 0;
    // Loads the next ad whenever none is ready, until it is cancelled or there is nothing to promote.
    virtual Engine::Task<> RunLoadingCycleAsync(ContentProvider& cache, Engine::CancellationSignal signal) = 0;

    // The callback hears how the ad ended, or at once why there is none. An ad that can't be presented is an error;
    // it is dropped, and the source goes on with the next.
    virtual void ShowAd(const std::string& placement, ImpressionCallback callback) = 0;
};

}  // namespace CrossPromo
