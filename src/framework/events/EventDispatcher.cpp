#include "framework/events/EventDispatcher.h"

#include "framework/singletons/PerRun.h"

namespace Tambrel {

EventAggregator& EventDispatcher::Aggregator() {
    static PerRun<EventAggregator> aggregator;
    return *aggregator;
}

}  // namespace Tambrel
