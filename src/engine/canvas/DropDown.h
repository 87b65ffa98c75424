#pragma once
#include "engine/canvas/Control.h"
#include "engine/core/Event.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

class Label;

// Shows one of several texts. A tap opens a list of all of them; a tap on one chooses it, a tap beside them closes it.
class DropDown final : public Control, public IPointerClick {
public:
    static void Describe(Describer<DropDown>& type);

    const std::vector<std::string>& Options() const { return options; }
    void SetOptions(std::vector<std::string> newOptions);  // the value stays as far as there are options
    int Value() const { return value; }                    // its place in the options
    void SetValue(int newValue);

    void Open();
    void Close();
    bool IsOpen() const { return !entries.empty(); }

    Ref<Label> caption;      // shows the chosen text
    Ref<SceneObject> list;   // inactive until it is opened
    Ref<SceneObject> entry;  // below the list, with a Button and a Label; copied for each option

    Event<int> Changed;

private:
    void OnPointerClick(const PointerEvent& event) override;
    void OnEnable() override;
    void OnDisable() override;
    void ShowValue();
    void CoverScreen();

    std::vector<std::string> options;
    int value = 0;
    std::vector<Ref<SceneObject>> entries;
    Ref<SceneObject> cover;  // catches the taps beside the list
};

}  // namespace Engine
