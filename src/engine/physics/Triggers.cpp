/*
 * Works out once per step which colliders touch a trigger, and tells both sides about pairs that
 * began or ended. `Step` makes the last result the old one, lets `FindTouching` build a new sorted
 * list, and compares the two. Between steps the only state is `touching` and `touchedBefore`,
 * which `Forget` and `Clear` edit so that the next comparison comes out differently.
 */
#include "engine/physics/Triggers.h"

#include "engine/core/Log.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"

#include <algorithm>

namespace Engine {

namespace {

struct Pair {
    Ref<Collider> first, second;
    uint64_t firstCreation, secondCreation;  // in ascending order

    // Creation numbers give the order, so the same two colliders compare equal from step to step.
    bool operator<(const Pair& other) const {
        return std::pair(firstCreation, secondCreation) < std::pair(other.firstCreation, other.secondCreation);
    }
};
std::vector<Pair> touching, touchedBefore;

// The bounds of the whole colliders are compared first, so that distant pairs cost little. Then
// only parts near the other collider are tested against each other.
bool AreTouching(const Colliders::Entry& a, const Colliders::Entry& b) {
    if (!a.bounds.Touches(b.bounds)) return false;
    bool isTouching = false;
    const auto isNearB = [&](const Bounds& bounds) { return bounds.Touches(b.bounds); };
    const auto isNearA = [&](const Bounds& bounds) { return bounds.Touches(a.bounds); };
    Colliders::ForEachPart(a, isNearB, [&](const ConvexShape& partOfA) {
        Colliders::ForEachPart(b, isNearA, [&](const ConvexShape& partOfB) {
            // Each pair of parts overwrites the result, so the walk has to end at the first
            // overlap, or a later miss would hide it.
            isTouching = Overlap(partOfA, partOfB);
            return !isTouching;
        });
        return !isTouching;
    });
    return isTouching;
}

void FindTouching() {
    touching.clear();
    const std::vector<Colliders::Entry>& entries = Colliders::Current();
    for (const Colliders::Entry& trigger : entries) {
        if (!trigger.collider->IsTrigger()) continue;
        for (const Colliders::Entry& other : entries) {
            // Without a body nothing moves by itself, so nothing comes in.
            if ((!trigger.body && !other.body) || trigger.body == other.body) continue;
            uint64_t first = Colliders::CreationOf(trigger), second = Colliders::CreationOf(other);
            if (other.collider->IsTrigger() && second < first) continue;  // found from the other side
            if (!AreTouching(trigger, other) || trigger.collider->Ignores(*other.collider)) continue;
            // The older collider goes first, whichever is the trigger: a trigger created 7th and a
            // solid created 3rd are stored as 3, 7.
            if (first < second) touching.push_back({trigger.collider, other.collider, first, second});
            else touching.push_back({other.collider, trigger.collider, second, first});
        }
    }
    // `set_difference` in `Step` needs both lists in this order.
    std::ranges::sort(touching, std::less<Pair>());
}

}  // namespace

// What is told here may move, switch off or destroy anything, so the colliders are asked for each time.
void Physics::TellAboutTrigger(const Ref<Collider>& first, const Ref<Collider>& second, bool enters) {
    const auto tell = [&](const Ref<Collider>& one, const Ref<Collider>& other) {
        const auto tellObject = [&](const Ref<SceneObject>& object) {
            if (!object) return;
            // Walks over a copy, as a hook may change the object's own list. `other` and `isLive`
            // are looked at again for each component, since an earlier hook may have changed them.
            for (Component* component : std::vector<Component*>(object->Components())) {
                if (!other || !component->isLive) continue;
                try {
                    enters ? component->OnTriggerEnter(*other) : component->OnTriggerExit(*other);
                } catch (...) {
                    // A hook that throws is logged, and the remaining components are still told.
                    Log::Error(component->GetClass().Name() + ": " + MessageOf(std::current_exception()), component);
                }
            }
        };
        if (!one) return;
        const Ref<SceneObject> object = &one->Owner();
        const Body* body = one->AttachedBody();
        // The body's object is told too, but only when it isn't the collider's own, which would
        // hear it twice.
        const Ref<SceneObject> bodyObject = body && &body->Owner() != &*object ? &body->Owner() : nullptr;
        tellObject(object);
        tellObject(bodyObject);
    };
    tell(first, second);
    tell(second, first);
}

void Triggers::Step() {
    std::swap(touching, touchedBefore);
    FindTouching();

    std::vector<Pair> left, entered;  // copies: a hook may clear everything
    // With pairs A and B before and B and C now, A has left and C has entered; B is told nothing.
    // Exits are told before enters.
    std::ranges::set_difference(touchedBefore, touching, std::back_inserter(left), std::less<Pair>());
    std::ranges::set_difference(touching, touchedBefore, std::back_inserter(entered), std::less<Pair>());
    for (const Pair& pair : left) {
        // A pair also ends when a collider is destroyed or switched off, and that is told to
        // nobody.
        const bool areThere =
            pair.first && pair.second && pair.first->IsActiveAndEnabled() && pair.second->IsActiveAndEnabled();
        if (areThere) Physics::TellAboutTrigger(pair.first, pair.second, false);
    }
    for (const Pair& pair : entered) Physics::TellAboutTrigger(pair.first, pair.second, true);
}

void Triggers::Forget(const Collider& collider) {
    // `touching` becomes `touchedBefore` in the next step. A pair missing from it can't count as
    // left, and counts as entered if it is found again.
    std::erase_if(touching, [&](const Pair& pair) { return pair.first == &collider || pair.second == &collider; });
}

void Triggers::Clear() {
    touching.clear();
    touchedBefore.clear();
}

}  // namespace Engine
