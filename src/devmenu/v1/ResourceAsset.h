#pragma once
#include "engine/resources/Resources.h"
#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"

namespace DevMenu::V1 {

// An asset that is loaded when it is first asked for, and then kept.
template <class T>
class ResourceAsset {
public:
    explicit ResourceAsset(std::string path) : path(std::move(path)) {}

    // None when there is no such asset.
    const std::shared_ptr<T>& Value() {
        if (!asset) asset = Engine::Resources::Load<T>(path);
        return asset;
    }

protected:
    const std::string path;

private:
    std::shared_ptr<T> asset;
};

// A template of which the scene has one copy at most.
template <class T>
class ResourceSceneObject : public ResourceAsset<Engine::Template> {
public:
    using ResourceAsset::ResourceAsset;

    void Instantiate() {
        if (instance) return;
        if (!Value()) throw Engine::InvalidOperation("There is no template \"" + path + "\".");
        instance = &Engine::Instantiate(Value()->Root());
    }

    T& Instance() {
        Instantiate();
        return Engine::Need<T>(*instance);
    }

private:
    Engine::Ref<Engine::SceneObject> instance;
};

}  // namespace DevMenu::V1
