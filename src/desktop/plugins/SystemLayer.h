#pragma once
#include "engine/resources/Resources.h"
#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"

namespace Desktop {

// Shows a template of the system's, a canvas that is sorted above the game's. It stays when the scene changes.
template <class T>
T& ShowOverGame(const std::string& path) {
    const T* model = Engine::Resources::LoadTemplate<T>(path);
    if (!model) throw Engine::InvalidOperation("The template " + path + " is missing.");
    Engine::SceneObject& shown = Engine::Instantiate(model->Owner());
    shown.SetLayer(Engine::Layer::UI, true);
    shown.KeepAcrossScenes();
    return Engine::Need<T>(shown);
}

}  // namespace Desktop
