#pragma once
#include "engine/scene/Component.h"

#include <functional>
#include <thread>

namespace Tambrel {

// Lets any thread call the plug-ins. It is there from before the first scene; until then every thread counts as the
// main one.
class ThreadDispatcher final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ThreadDispatcher>& type) { type.Base<Component>(); }

    static void Initialize();
    static bool IsMainThread(std::thread::id currentThread);

    // Runs the call with its thread attached to the Java machine. The outermost of nested calls detaches it again, also
    // after an error; a thread that was attached before stays so.
    static void CheckThreadAttach(const std::function<void()>& callback);

private:
    void OnWake() override;
    void OnDestroy() override;
};

}  // namespace Tambrel
