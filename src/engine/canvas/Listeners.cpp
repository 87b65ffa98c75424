#include "engine/canvas/Listeners.h"

#include "engine/core/Log.h"

namespace Engine {

void LogListenerError(const Component* widget) {
    Log::Error("A listener failed: " + MessageOf(std::current_exception()), widget);
}

}  // namespace Engine
