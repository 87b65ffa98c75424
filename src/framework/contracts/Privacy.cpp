/*
 * Fills in the texts of a consent popup and picks the set that belongs to a given popup. The With
 * methods move a text in and return the object itself, so that calls can be chained.
 */
#include "framework/contracts/Privacy.h"

#include "engine/core/Errors.h"

namespace Tambrel {

PopupContentTexts& PopupContentTexts::WithHeader(std::string text) {
    Header = std::move(text);
    return *this;
}

PopupContentTexts& PopupContentTexts::WithMessage(std::string text) {
    Message = std::move(text);
    return *this;
}

PopupContentTexts& PopupContentTexts::WithFirstButtonText(std::string text) {
    FirstButtonText = std::move(text);
    return *this;
}

PopupContentTexts& PopupContentTexts::WithSecondButtonText(std::string text) {
    SecondButtonText = std::move(text);
    return *this;
}

// The braces fill the fields by position, so their order has to follow the declaration in the
// header.
void PopupContentTexts::UpdateAll(std::string header, std::string message, std::string firstButtonText,
                                  std::string secondButtonText) {
    *this = {std::move(header), std::move(message), std::move(firstButtonText), std::move(secondButtonText)};
}

const PopupContentTexts* PrivacyPopupContentTexts::OfType(SystemPopupType systemPopupType) const {
    switch (systemPopupType) {
        case SystemPopupType::None: return nullptr;
        case SystemPopupType::First: return &FirstSystemPopupContentTexts();
        case SystemPopupType::Second: return &SecondSystemPopupContentTexts();
    }
    // Reached by a number outside the enumeration, such as 3 cast to SystemPopupType. None is a
    // valid choice and doesn't get here.
    throw Engine::ArgumentOutOfRange("systemPopupType", static_cast<int>(systemPopupType));
}

}  // namespace Tambrel
