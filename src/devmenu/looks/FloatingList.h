#pragma once
#include "engine/canvas/DropDown.h"
#include "engine/canvas/ScrollView.h"

namespace DevMenu {

// The open list of a drop-down in a scrolling menu. It stays inside the menu however long it is, and opens at the
// chosen entry, which it marks.
class FloatingList final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FloatingList>& type);

private:
    void OnEnable() override { isPlaced = false; }
    void OnLateUpdate() override;
    void MoveIntoMenu(const Engine::RectTransform& menu);
    void ShowChosen(Engine::ScrollView& scroll);

    // Set in the template
    Engine::Ref<Engine::DropDown> dropdown;
    float greatestHeight = 900;
    Engine::Colour chosenColour;

    bool isPlaced = false;
};

}  // namespace DevMenu
