#include "game/level/exit/NavigationBlocksQueue.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"

using namespace Engine;

namespace Tambrel {

NavigationBlocksQueue::Node NavigationBlocksQueue::Append(std::unique_ptr<INavigationBlock> block) {
    return navigationBlocks.insert(navigationBlocks.end(), std::move(block));
}

NavigationBlocksQueue::Node NavigationBlocksQueue::Append(std::function<bool()> func) {
    return Append(std::make_unique<NavigationBlockFunc>(std::move(func)));
}

void NavigationBlocksQueue::RunFrom(Node first) const {
    for (Node block = first; block != navigationBlocks.end(); ++block) {
        try {
            if ((*block)->TryRetainNavigation()) return;
        } catch (...) {
            // Whatever is broken here, the player must come to the next level.
            Log::Error("A step between two levels is passed over: " + MessageOf(std::current_exception()));
        }
    }
}

}  // namespace Tambrel
