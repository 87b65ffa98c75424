#pragma once
#include <deque>
#include <vector>

namespace Tambrel {

// Draws numbers of a range so that none comes again before `stackSize` others have. One is always left to draw.
class StackRandomizer {
public:
    StackRandomizer(int count, int stackSize) : StackRandomizer(0, count, stackSize) {}
    StackRandomizer(int startValue, int count, int stackSize);

    int GetRandomIndex();

private:
    std::vector<int> objects;
    std::deque<int> stack;  // the latest picks, the oldest first
    int stackSize;
};

}  // namespace Tambrel
