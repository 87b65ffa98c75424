#include "engine/scene/Scene.h"

#include "engine/core/Log.h"
#include "engine/core/Run.h"
#include "engine/input/Input.h"
#include "engine/loop/Routine.h"
#include "engine/loop/Time.h"
#include "engine/resources/ContentProblem.h"
#include "engine/resources/Resources.h"
#include "engine/scene/Origin.h"
#include "engine/scene/TreeCopy.h"
#include "engine/sound/Sound.h"
#include "engine/storage/Preferences.h"

#include <algorithm>
#include <span>

namespace Engine {

namespace {

struct WaitingDestruction {
    Ref<Object> target;
    double time;
};

struct SceneState {
    std::vector<SceneObject*> roots;
    // In the order of enabling. A component that was switched off leaves an empty place until the next pass.
    std::vector<Component*> live;
    bool hasUnstarted = false;  // among those
    std::vector<WaitingDestruction> destroying;
    // Destroyed, but perhaps still running one of its methods: the memory goes at the end of the frame.
    std::vector<std::unique_ptr<Object>> graveyard;
};
SceneState theScene;

// Hooks may add, move and destroy what is being walked over. Those that were there all get their turn; new ones get
// theirs when they come, and the memory of destroyed ones lasts until the end of the frame.
template <class T>
std::vector<T*> ThoseNow(const std::vector<T*>& all) {
    return all;
}

// Whether an empty reference is in the value: the one at `wanted`, or any when that is null.
bool HoldsEmptyReference(const ValueType& type, const void* value, const void* wanted) {
    if (!value) return false;
    if (type.kind == ValueKind::Reference) return !type.wasSet(value) && (!wanted || value == wanted);
    if (type.kind == ValueKind::Record) {
        return std::ranges::any_of(type.record().Fields(), [&](const Field& field) {
            return HoldsEmptyReference(*field.type, field.In(value), wanted);
        });
    }
    for (size_t i = 0; type.at && i < type.count(value); ++i) {
        if (HoldsEmptyReference(*type.element(), type.at(const_cast<void*>(value), i), wanted)) return true;
    }
    return false;
}

// The fields with such references, by name. Some of them may be empty on purpose.
std::string EmptyReferencesOf(const Component& component, const void* wanted = nullptr) {
    std::string names;
    for (const Field& field : component.GetClass().Fields()) {
        if (!HoldsEmptyReference(*field.type, field.In(dynamic_cast<const void*>(&component)), wanted)) continue;
        names += (names.empty() ? "" : ", ") + field.name;
    }
    return names;
}

// The component that has the empty reference in a field; null when only code knows the reference.
const Component* HolderOf(const EmptyReference& error) {
    for (const SceneObject* root : theScene.roots) {
        for (const Component* component : root->GetAllBelow<Component>(true)) {
            if (!EmptyReferencesOf(*component, error.ref).empty()) return component;
        }
    }
    return nullptr;
}

// A component that can't set itself up because its template has left out a reference would stay half made, and others
// would trust it. So that counts as a fault in the file.
void SetUp(Component& component, void (Component::*hook)()) {
    try {
        (component.*hook)();
    } catch (const EmptyReference& error) {
        const Component* holder = HolderOf(error);
        const Component& blamed = holder ? *holder : component;
        const std::string file = Origin::Of(blamed.Owner()), empty = EmptyReferencesOf(blamed);
        if (file.empty() || empty.empty()) throw;
        const ContentLoad load;
        ContentProblem::Report({file, blamed.Owner().Path(), blamed.GetClass().Name(),
                                "An object that it needs isn't given. These fields are empty: " + empty + "."});
        load.EndIfBroken();
    }
}

}  // namespace

const std::vector<SceneObject*>& Scene::Roots() { return theScene.roots; }
std::vector<SceneObject*>& Scene::MutableRoots() { return theScene.roots; }

// One broken object never stops the game: its error is logged, and everyone else goes on.
template <class Hook>
void Scene::Guard(Component& component, Hook hook) {
    try {
        hook(component);
    } catch (...) {
        const std::string file = Origin::Of(component.Owner());
        const std::string who = (file.empty() ? "" : file + ", ") + component.GetClass().Name();
        Log::Error(who + ": " + MessageOfCurrentError(), &component);
    }
}

std::string Scene::MessageOfCurrentError() {
    try {
        throw;
    } catch (const EmptyReference& error) {
        const Component* holder = HolderOf(error);
        if (!holder) return error.what();
        const std::string field = holder->GetClass().Name() + "." + EmptyReferencesOf(*holder, error.ref);
        return Origin::Of(holder->Owner()) + ", " + field + ": " + error.what();
    } catch (...) {
        return MessageOf(std::current_exception());
    }
}

void Scene::Enter(SceneObject& tree) {
    const auto mark = [](const auto& self, SceneObject& object) -> void {
        object.isInScene = true;
        for (Transform* child : object.Pose().Children()) self(self, child->Owner());
    };
    mark(mark, tree);
    if (!tree.transform->parent && std::ranges::find(theScene.roots, &tree) == theScene.roots.end()) {
        theScene.roots.push_back(&tree);
    }
    Activate(tree);
}

// Parent first, components in order. Hooks may change the tree, so activity is looked at when each one's turn comes.
void Scene::Activate(SceneObject& tree) {
    std::vector<SceneObject*> objects;  // all get their turn, even when a hook moves them elsewhere
    const auto collect = [&](const auto& self, SceneObject& object) -> void {
        objects.push_back(&object);
        for (Transform* child : object.transform->children) {
            if (child->Owner().isActive) self(self, child->Owner());
        }
    };
    collect(collect, tree);
    for (SceneObject* object : objects) {
        for (Component* component : ThoseNow(object->components)) WakeAndEnable(*component);
    }
}

void Scene::WakeAndEnable(Component& component) {
    if (component.isDestroyed || !component.owner->isInScene || !component.owner->IsActive()) return;
    if (!component.isAwake) {
        component.isAwake = true;
        bool hasWoken = false;
        Guard(component, [&](Component& woken) {
            SetUp(woken, &Component::OnWake);
            hasWoken = true;
        });
        if (!hasWoken) component.SetEnabled(false);  // its other hooks would trust what it hasn't done
    }
    if (component.enabled && component.owner->IsActive()) SetLive(component, true);
}

void Scene::Deactivate(SceneObject& tree) {
    Routines::StopAllOf(tree);
    for (Component* component : ThoseNow(tree.components)) {
        if (tree.IsActive()) return;  // a hook has switched it on again
        SetLive(*component, false);
    }
    for (Transform* child : ThoseNow(tree.transform->children)) {
        if (child->Owner().isActive && !child->Owner().IsActive()) Deactivate(child->Owner());
    }
}

void Scene::SetLive(Component& component, bool live) {
    if (component.isLive == live || !component.isAwake) return;
    if (live && (component.isDestroyed || component.owner->isDestroyed)) return;
    component.isLive = live;
    if (live) {
        component.liveIndex = theScene.live.size();
        theScene.live.push_back(&component);
        if (!component.hasStarted) theScene.hasUnstarted = true;
        Guard(component, [](Component& enabled) { SetUp(enabled, &Component::OnEnable); });
    } else {
        theScene.live[component.liveIndex] = nullptr;
        component.whileEnabled.End();
        Guard(component, [](Component& disabled) { disabled.OnDisable(); });
    }
}

// Whoever is enabled by one of these comes last and has its turn as well.
void Scene::RunStarts() {
    if (!theScene.hasUnstarted) return;
    for (size_t i = 0; i < theScene.live.size(); ++i) {
        Component* component = theScene.live[i];
        if (!component || component->hasStarted) continue;
        component->hasStarted = true;
        Guard(*component, [](Component& started) { SetUp(started, &Component::OnStart); });
    }
    theScene.hasUnstarted = false;
}

// Visits those that are live when the pass begins. The list only grows at its end and only shrinks here.
template <class Hook>
void Scene::RunPass(Hook hook) {
    RunStarts();
    const auto firstGap = std::ranges::find(theScene.live, nullptr);
    auto kept = static_cast<size_t>(firstGap - theScene.live.begin());
    for (Component* component : std::span(firstGap, theScene.live.end())) {
        if (!component) continue;
        component->liveIndex = kept;
        theScene.live[kept++] = component;
    }
    theScene.live.resize(kept);
    for (size_t i = 0; i < kept; ++i) {
        if (Component* component = theScene.live[i]) Guard(*component, hook);
    }
}

void Scene::RunPhysicsStepHooks() {
    RunPass([](Component& component) { component.OnPhysicsStep(); });
}
void Scene::RunUpdates() {
    RunPass([](Component& component) { component.OnUpdate(); });
}
void Scene::RunLateUpdates() {
    RunPass([](Component& component) { component.OnLateUpdate(); });
}
void Scene::RunPause(bool paused) {
    RunPass([paused](Component& component) { component.OnPause(paused); });
    Sound::Hush(paused);
    Preferences::Save();  // the system may end a game in the background at any time
}
void Scene::RunFocus(bool focused) {
    if (!focused) Input::CancelTouches();  // nobody would hear of the finger's end
    RunPass([focused](Component& component) { component.OnFocus(focused); });
    Preferences::Save();
}
void Scene::RunQuit() {
    RunPass([](Component& component) { component.OnQuit(); });
}

void Scene::DestroyWaiting() {
    // What an OnDestroy destroys goes in the same frame.
    for (size_t i = 0; i < theScene.destroying.size();) {
        if (theScene.destroying[i].time > Time::Now()) {
            ++i;
            continue;
        }
        const Ref<Object> target = theScene.destroying[i].target;
        theScene.destroying.erase(theScene.destroying.begin() + static_cast<ptrdiff_t>(i));
        if (auto* object = dynamic_cast<SceneObject*>(target.Get())) DestroyTree(*object);
        else if (auto* component = dynamic_cast<Component*>(target.Get())) DestroyComponent(*component);
        i = 0;
    }
    // Destructors may end more objects.
    while (!theScene.graveyard.empty()) std::exchange(theScene.graveyard, {}).clear();
}

void Scene::DestroyTree(SceneObject& tree) {
    if (tree.isDestroyed) return;
    std::vector<SceneObject*> objects;
    const auto collect = [&](const auto& self, SceneObject& object) -> void {
        object.isDestroyed = true;
        objects.push_back(&object);
        for (Transform* child : object.transform->children) {
            if (!child->Owner().isDestroyed) self(self, child->Owner());
        }
    };
    collect(collect, tree);

    for (SceneObject* object : objects) {
        Routines::StopAllOf(*object);
        for (Component* component : ThoseNow(object->components)) SetLive(*component, false);
    }
    for (SceneObject* object : objects) {
        for (Component* component : ThoseNow(object->components)) {
            if (std::exchange(component->isDestroyed, true) || !component->isAwake) continue;
            Guard(*component, [](Component& destroyed) { destroyed.OnDestroy(); });
        }
    }

    // Hooks may have put something new under a dying object, and so may the hooks of that.
    for (size_t i = 0; i < objects.size();) {
        const std::vector<Transform*>& children = objects[i++]->transform->children;
        const auto isNew = [](const Transform* child) { return !child->Owner().isDestroyed; };
        const auto added = std::ranges::find_if(children, isNew);
        if (added == children.end()) continue;
        DestroyTree((*added)->Owner());
        i = 0;
    }

    for (SceneObject* object : objects) {
        // Also those that a hook has moved out of the tree.
        Transform* parent = object->transform->parent;
        if (!parent) std::erase(theScene.roots, object);
        else if (object == &tree || !parent->Owner().isDestroyed) std::erase(parent->children, object->transform);
        for (Component* component : object->components) component->EndHandles();
        object->EndHandles();
        theScene.graveyard.emplace_back(object);
    }
}

void Scene::DestroyComponent(Component& component) {
    if (std::exchange(component.isDestroyed, true)) return;
    SetLive(component, false);
    Routines::StopAll(component);
    if (component.isAwake) Guard(component, [](Component& destroyed) { destroyed.OnDestroy(); });
    std::erase(component.owner->components, &component);
    component.EndHandles();
    theScene.graveyard.emplace_back(&component);
}

static void RefuseThePose(const Component& component) {
    if (&component == &component.Pose()) throw InvalidOperation("An object can't lose its pose.");
}

void Destroy(Component& component) {
    RefuseThePose(component);
    theScene.destroying.push_back({&component, 0});
}
void DestroyNow(Component& component) {
    RefuseThePose(component);
    Scene::DestroyComponent(component);
}

void SceneObject::DestroyAfter(float seconds) {
    theScene.destroying.push_back({this, seconds > 0 ? Time::Now() + seconds : 0});
}
void SceneObject::DestroyNow() { Scene::DestroyTree(*this); }

bool SceneObject::IsGoing() const {
    return std::ranges::any_of(theScene.destroying, [this](const WaitingDestruction& waiting) {
        const auto* object = dynamic_cast<const SceneObject*>(waiting.target.Get());
        return object && waiting.time <= Time::Now() && transform->IsBelow(object->Pose());
    });
}

SceneObject* Scene::Load(std::string_view templatePath) {
    Run::PrepareForScenes();
    const auto scene = Resources::Load<Template>(templatePath);
    if (!scene) throw InvalidOperation("There is no scene " + std::string(templatePath) + ".");
    for (SceneObject* root : ThoseNow(theScene.roots)) {
        if (!root->IsKeptAcrossScenes()) root->DestroyNow();
    }
    return &Instantiate(scene->Root());
}

void Scene::Clear() {
    while (!theScene.roots.empty()) theScene.roots.front()->DestroyNow();
    DestroyWaiting();
    theScene = {};
}

}  // namespace Engine
