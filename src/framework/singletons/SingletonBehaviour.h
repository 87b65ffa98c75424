#pragma once
#include "engine/core/Run.h"
#include "engine/scene/SceneObject.h"

namespace Tambrel {

namespace Details {
// Below the object "AutoSingletons", which is kept across scenes.
Engine::SceneObject& CreateSingletonObject(const std::string& name);
void WarnOfSecondSingleton(const Engine::Component& second);
void WarnOfSecondDestroy(const Engine::Component& destroyed);
}  // namespace Details

class ISingletonBehaviour {
public:
    virtual ~ISingletonBehaviour() = default;
    virtual bool IsSingletonObject() const = 0;  // false for one that stays a plain component
};

// A component that exists once, and that code may ask for anywhere. The first one to wake is the one; where none stands
// in the scene, the first question makes it.
//
//     class InactivityTimer final : public SingletonBehaviour<InactivityTimer> {
//     public:
//         static void Describe(Describer<InactivityTimer>& type) { type.Base<SingletonBehaviour>(); }
//
// A subclass with an OnWake or OnDestroy of its own calls the one here as well.
template <class T>
class SingletonBehaviour : public Engine::Component, public ISingletonBehaviour {
public:
    static void Describe(Engine::Describer<SingletonBehaviour>& type) { type.template Base<Engine::Component>(); }

    // Null once the last one was destroyed: whoever asks for it while the game closes must not bring it back.
    static T* Instance() {
        if (T* instance = InstanceIfExist()) return instance;
        if (state->wasDestroyed) return nullptr;
        T& made = Details::CreateSingletonObject(Engine::ClassOf<T>().Name()).template Add<T>();
        state->instance = &made;
        return &made;
    }
    static T* InstanceIfExist() { return state->instance.Get(); }
    static bool HasFoundInstance() { return InstanceIfExist() != nullptr; }

    bool IsSingletonObject() const override { return true; }

protected:
    void OnWake() override {
        if (!IsSingletonObject()) return;
        if (state->count++ == 0) state->instance = static_cast<T*>(this);
        else Details::WarnOfSecondSingleton(*this);
    }
    void OnDestroy() override {
        if (!IsSingletonObject()) return;
        if (state->count == 0) return Details::WarnOfSecondDestroy(*this);
        if (--state->count > 0) return;
        state->wasDestroyed = true;
        state->instance = nullptr;  // also for those that are destroyed with it
    }

private:
    struct State {
        Engine::Ref<T> instance;
        int count = 0;
        bool wasDestroyed = false;
    };
    static inline Engine::PerRun<State> state;
};

}  // namespace Tambrel
