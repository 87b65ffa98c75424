#pragma once
#include "engine/core/Run.h"

#include <memory>

namespace Tambrel {

// The base of a plain class that has one instance: made when first asked for, and gone with the run.
template <class T>
class Singleton {
public:
    static T& Instance() { return *Shared(); }
    // For those who keep it.
    static const std::shared_ptr<T>& Shared() {
        struct Holder {
            std::shared_ptr<T> instance = std::make_shared<T>();
        };
        static Engine::PerRun<Holder> holder;
        return holder->instance;
    }

protected:
    Singleton() = default;
};

}  // namespace Tambrel
