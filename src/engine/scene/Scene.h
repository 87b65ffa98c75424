#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

class Component;
class SceneObject;
class Transform;

// The objects that are there, and the hooks that the frame loop runs on them. There is one scene at a time.
class Scene {
public:
    static const std::vector<SceneObject*>& Roots();

    // For a handler: `MessageOf` that also says where a template has left out an object, as "Prefabs/Jar.yaml,
    // Jar.lid".
    static std::string MessageOfCurrentError();

    // Destroys everything that isn't kept across scenes, then instantiates the template as the new scene. When there is
    // no such template, that is an error and the old scene stays.
    static SceneObject* Load(std::string_view templatePath);

    // What the frame loop does, in this order. Pending OnStart calls run before each pass.
    static void RunPhysicsStepHooks();
    static void RunUpdates();
    static void RunLateUpdates();
    static void DestroyWaiting();

    static void RunPause(bool paused);
    static void RunFocus(bool focused);
    static void RunQuit();

    // Destroys everything. The last thing a run does.
    static void Clear();

private:
    friend class Component;
    friend class SceneObject;
    friend class Transform;
    friend class TreeCopy;
    friend void DestroyNow(Component& component);

    static std::vector<SceneObject*>& MutableRoots();
    static void Enter(SceneObject& tree);  // a new tree joins: its components wake
    static void Activate(SceneObject& tree);
    static void Deactivate(SceneObject& tree);
    static void WakeAndEnable(Component& component);
    static void SetLive(Component& component, bool live);
    static void DestroyTree(SceneObject& tree);
    static void DestroyComponent(Component& component);
    static void RunStarts();
    template <class Hook>
    static void RunPass(Hook hook);
    template <class Hook>
    static void Guard(Component& component, Hook hook);
};

}  // namespace Engine
