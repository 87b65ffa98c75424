#include "engine/animation/Animators.h"

#include "engine/animation/Animator.h"
#include "engine/loop/Time.h"

namespace Engine {

static std::vector<Ref<Animator>> running;  // in the order of enabling

void Animators::Add(Animator& animator) { running.push_back(&animator); }

// Only an empty place is left: a step may be under way.
void Animators::Remove(Animator& animator) {
    for (Ref<Animator>& entry : running) {
        if (entry == &animator) entry = nullptr;
    }
}

void Animators::Step(float seconds) {
    std::erase(running, nullptr);
    for (size_t i = 0, count = running.size(); i < count; ++i) {
        Animator* animator = running[i].Get();
        if (animator) animator->Advance(animator->isUnscaled ? Time::UnscaledDelta() : seconds);
    }
}

void Animators::Clear() { running.clear(); }

}  // namespace Engine
