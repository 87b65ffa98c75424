#pragma once
#include "engine/canvas/Control.h"
#include "engine/core/Event.h"
#include "engine/input/Input.h"

#include <string>

namespace Engine {

class Image;
class Label;

ENGINE_ENUM(InputKind, int, Text = 0, Integer, Number)

// Text that the player types. A tap begins, Enter or a tap elsewhere ends.
class InputField final : public Control, public IPointerClick {
public:
    static void Describe(Describer<InputField>& type);

    const std::string& Text() const { return text; }
    void SetText(std::string newText);

    InputKind kind = InputKind::Text;
    int longest = 0;         // letters; 0 is no limit
    Ref<Label> label;        // shows the text
    Ref<Label> placeholder;  // shown while there is none

    bool IsEditing() const { return isEditing; }
    void BeginEditing();
    void EndEditing();

    Event<const std::string&> Changed;  // with each letter that is typed
    Event<const std::string&> Ended;

private:
    void OnPointerClick(const PointerEvent& event) override;
    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate() override;
    void Type(std::string_view typed);
    void Press(Key key);
    void Replace(size_t from, size_t to, std::string_view with);
    bool Allows(char32_t letter) const;
    void ShowText();
    void ShowCaret();

    std::string text;
    size_t caret = 0;  // the byte that it stands before
    bool isEditing = false;
    Ref<Image> caretImage;
};

}  // namespace Engine
