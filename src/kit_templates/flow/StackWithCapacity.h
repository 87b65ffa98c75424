#pragma once
#include "engine/core/Errors.h"

namespace Kit {

// A stack that forgets its oldest entry when it is full.
template <class T>
class StackWithCapacity {
public:
    explicit StackWithCapacity(int depth) : stackDepth(depth) {}

    int Count() const { return static_cast<int>(stack.size()); }

    void Push(T item) {
        if (!stack.empty() && Count() >= stackDepth) stack.erase(stack.begin());
        stack.push_back(std::move(item));
    }
    T Pop() {
        if (stack.empty()) throw Engine::ArgumentOutOfRange("stack");
        T top = std::move(stack.back());
        stack.pop_back();
        return top;
    }

private:
    std::vector<T> stack;  // bottom first
    int stackDepth;
};

}  // namespace Kit
