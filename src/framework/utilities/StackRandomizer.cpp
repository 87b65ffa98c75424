#include "framework/utilities/StackRandomizer.h"

#include "engine/core/Errors.h"
#include "framework/RandomPicks.h"

namespace Tambrel {

StackRandomizer::StackRandomizer(int startValue, int count, int stackSize) : stackSize(std::min(stackSize, count - 1)) {
    if (count < 1) throw Engine::ArgumentOutOfRange("count");
    for (int i = 0; i < count; ++i) objects.push_back(startValue + i);
}

int StackRandomizer::GetRandomIndex() {
    std::vector<int> candidates = objects;
    for (const int recent : stack) std::erase(candidates, recent);
    const int pick = RandomObject(candidates);
    stack.push_back(pick);
    if (std::ssize(stack) > stackSize) stack.pop_front();
    return pick;
}

}  // namespace Tambrel
