#include "engine/canvas/InputField.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Canvases.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Listeners.h"
#include "engine/loop/Time.h"
#include "engine/text/Label.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

// UTF-8 letters have one first byte and others that begin with the bits 10.
bool IsInsideLetter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) == 0x80; }

size_t LetterBefore(const std::string& text, size_t byte) {
    while (byte > 0 && IsInsideLetter(text[--byte])) {
    }
    return byte;
}

size_t LetterAfter(const std::string& text, size_t byte) {
    if (byte < text.size()) ++byte;
    while (byte < text.size() && IsInsideLetter(text[byte])) ++byte;
    return byte;
}

}  // namespace

void InputField::Describe(Describer<InputField>& type) {
    type.Base<Control>();
    type.Property<std::string>("text", &InputField::Text, &InputField::SetText);
    ENGINE_FIELDS(InputField, kind, longest, label, placeholder);
}
ENGINE_REGISTER(InputField);

void InputField::SetText(std::string newText) {
    if (text == newText) return;
    text = std::move(newText);
    caret = text.size();
    ShowText();
    TellListeners(*this, Changed, text);
}

void InputField::OnEnable() { ShowText(); }

void InputField::OnDisable() {
    Control::OnDisable();
    EndEditing();
}

void InputField::OnPointerClick(const PointerEvent& event) {
    if (!IsInteractable()) return;
    BeginEditing();
    const Label* shown = label.Get();
    const auto point = shown ? Canvas::PointUnder(event.position, shown->Rectangle()) : std::nullopt;
    if (point) caret = std::min(text.size(), shown->Lines().ByteAt(*point));
    ShowCaret();
}

void InputField::BeginEditing() {
    if (isEditing) return;
    isEditing = true;
    caret = text.size();
    Input::ShowKeyboard(true);
    ShowText();
}

void InputField::EndEditing() {
    if (!isEditing) return;
    isEditing = false;
    Input::ShowKeyboard(false);
    ShowText();
    TellListeners(*this, Ended, text);
}

void InputField::OnUpdate() {
    Control::OnUpdate();
    if (!isEditing) return;
    if (Input::WasPointerPressed()) {
        const Graphic* touched = Canvases::Touched(Input::PointerPosition());
        if (!touched || !touched->Pose().IsBelow(Pose())) return EndEditing();
    }
    Type(Input::TypedText());
    for (const Key key : Input::TypedKeys()) {
        if (isEditing) Press(key);
    }
    ShowCaret();
}

bool InputField::Allows(char32_t letter) const {
    if (letter < ' ') return false;
    if (kind == InputKind::Text) return true;
    const bool isNumber = (letter >= '0' && letter <= '9') || letter == '-';
    return isNumber || (kind == InputKind::Number && letter == '.');
}

void InputField::Type(std::string_view typed) {
    for (size_t byte = 0; byte < typed.size();) {
        const size_t start = byte;
        if (!Allows(NextLetter(typed, byte))) continue;
        const auto letters = text.size() - static_cast<size_t>(std::ranges::count_if(text, &IsInsideLetter));
        if (longest > 0 && letters >= static_cast<size_t>(longest)) return;
        Replace(caret, caret, typed.substr(start, byte - start));
    }
}

void InputField::Press(Key key) {
    switch (key) {
        case Key::Backspace: Replace(LetterBefore(text, caret), caret, ""); break;
        case Key::Delete: Replace(caret, LetterAfter(text, caret), ""); break;
        case Key::Left: caret = LetterBefore(text, caret); break;
        case Key::Right: caret = LetterAfter(text, caret); break;
        case Key::Home: caret = 0; break;
        case Key::End: caret = text.size(); break;
        case Key::Enter:
        case Key::Escape:
        case Key::Back: EndEditing(); break;
        default: break;
    }
}

void InputField::Replace(size_t from, size_t to, std::string_view with) {
    if (from == to && with.empty()) return;
    text.replace(from, to - from, with);
    caret = from + with.size();
    ShowText();
    TellListeners(*this, Changed, text);
}

void InputField::ShowText() {
    if (Label* shown = label.Get()) shown->SetText(text);
    if (Label* hint = placeholder.Get()) hint->Owner().SetActive(text.empty() && !isEditing);
    ShowCaret();
}

void InputField::ShowCaret() {
    Label* shown = label.Get();
    if (!shown || (!isEditing && !caretImage)) return;
    if (!caretImage) {
        auto& made = RectTransform::Create("caret", &shown->Pose()).Add<Image>();
        made.catchesTouches = false;
        caretImage = &made;
    }
    const bool isLit = std::fmod(Time::SinceLaunch(), 1.0) < 0.6;
    caretImage->Owner().SetActive(isEditing && isLit);
    caretImage->colour = shown->colour;
    const Vector2 pen = shown->Lines().PenAt(caret);
    caretImage->Rectangle().SetSize({std::max(2.0f, shown->Size() * 0.06f), shown->Size()});
    caretImage->Rectangle().SetLocalPosition({pen.x, pen.y + shown->Size() * 0.35f, 0});
}

}  // namespace Engine
