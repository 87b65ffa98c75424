#pragma once
#include "engine/core/Errors.h"
#include "engine/core/Object.h"

#include <functional>
#include <type_traits>

namespace Engine {

// Somebody has used a Ref that was never given anything.
class EmptyReference : public InvalidOperation {
public:
    explicit EmptyReference(const void* ref) : InvalidOperation("No object was given."), ref(ref) {}
    const void* ref;  // where it lay
};

// Points to a scene object, a component, an asset, or an interface that one of them implements.
// Reads as none once that object is destroyed, so code that runs later keeps a Ref, never a pointer.
//
//     if (Cannon* cannon = loadedCannon.Get()) cannon->Fire();
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : pointer(object) {
        if (!object) return;
        if constexpr (std::is_base_of_v<Object, T>) Remember(object);
        else Remember(dynamic_cast<const Object*>(object));
    }
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : index(other.index), generation(other.generation) {
        if (U* object = other.Get()) pointer = object;
    }

    // The object, or null when it was never given or is gone. Ask each time; don't keep the answer.
    T* Get() const { return HandleTable::IsAlive(index, generation) ? pointer : nullptr; }
    explicit operator bool() const { return HandleTable::IsAlive(index, generation); }

    // For callers that know it is there; an error when it isn't.
    T& operator*() const {
        if (T* object = Get()) return *object;
        if (IsSet()) throw InvalidOperation("The object was destroyed.");
        throw EmptyReference(this);
    }
    T* operator->() const { return &**this; }

    // Whether it was ever given something, destroyed or not.
    bool IsSet() const { return generation != 0; }

    // The same object seen as another class or interface; none when it isn't one.
    template <class U>
    Ref<U> As() const {
        if (T* object = Get()) return Ref<U>(dynamic_cast<U*>(object));
        Ref<U> gone;  // still known to have been set
        gone.index = index;
        gone.generation = generation;
        return gone;
    }

    template <class U>
    bool operator==(const Ref<U>& other) const {
        return index == other.index && generation == other.generation;
    }
    bool operator==(const T* object) const { return Get() == object; }
    bool operator==(std::nullptr_t) const { return !*this; }

private:
    template <class U>
    friend class Ref;
    friend struct std::hash<Ref<T>>;

    void Remember(const Object* object) {
        if (!object) throw InvalidCast("A Ref needs an object of the engine behind the interface.");
        index = object->index;
        generation = object->generation;
    }

    T* pointer = nullptr;
    uint32_t index = 0;
    uint32_t generation = 0;
};

}  // namespace Engine

template <class T>
struct std::hash<Engine::Ref<T>> {
    size_t operator()(const Engine::Ref<T>& ref) const {
        return std::hash<uint64_t>()((static_cast<uint64_t>(ref.generation) << 32) | ref.index);
    }
};
