#pragma once
#include "attractions/park/ParkTypes.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
class Slider;
}  // namespace Engine

namespace Kit {

class DecorObjectBase;

// One decoration in a list: how far it has come, and a button for its next piece. The subclass has the video's button.
class DecorCellBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<DecorCellBase>& type);

    DecorObjectStatus Status() const;
    void UpdateVisual(DecorObjectStatus status);
    void OpenItem(const std::string& placement);  // empty when it was free

    // Among their siblings: what there is to do comes first, the locked last.
    static void Sort(std::vector<DecorCellBase*> cells);

protected:
    void OnEnable() override;
    void Show(DecorObjectBase& object, bool isFree);

private:
    // Set in the template
    Engine::Ref<Engine::Button> getButton;
    Engine::Ref<Engine::SceneObject> incompleteRoot, completeRoot, lockedRoot;
    Engine::Ref<Engine::Slider> progressSlider;
    Engine::Ref<Engine::Label> progressLabels;
    std::vector<Engine::Ref<Engine::Image>> icons;

    Engine::Ref<DecorObjectBase> decorObject;
};

}  // namespace Kit
