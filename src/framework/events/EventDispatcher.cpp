#include "framework/events/EventDispatcher.h"

#include "engine/core/Run.h"

namespace Tambrel {

EventAggregator& EventDispatcher::Aggregator() {
    static Engine::PerRun<EventAggregator> aggregator;
    return *aggregator;
}

}  // namespace Tambrel
