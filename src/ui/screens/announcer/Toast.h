#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine {
class Label;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

// A few words in a bubble that pop up, stay for a second and shrink away.
class Toast final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Toast>& type);

    void SetText(const std::string& text);  // without words there is no bubble
    Engine::Sequence Show();

    // Pops up whatever is given, and waits.
    static Engine::Sequence AppearSequence(Engine::Transform& target);

private:
    void OnWake() override;

    // Set in the template
    std::vector<Engine::Ref<Engine::Label>> labels;
    Engine::Ref<Engine::SceneObject> bubble;
};

}  // namespace Tambrel
