#pragma once
#include "kit/popups/NoInternetPopupBase.h"
#include "kit/popups/UiPopupMessage.h"

namespace Tambrel {

// The game's popup "Message". Its button works once each time that it shows.
class MessagePopup final : public Kit::UiPopupMessage {
public:
    static void Describe(Engine::Describer<MessagePopup>& type) { type.Base<UiPopupMessage>(); }

private:
    void ContinueButton_OnClick() override;
};

// The game's popup "NoInternet". Its button works once each time that it shows.
class NoInternetPopup final : public Kit::NoInternetPopupBase {
public:
    static void Describe(Engine::Describer<NoInternetPopup>& type) { type.Base<NoInternetPopupBase>(); }

private:
    void RetryButton_OnClick() override;
};

}  // namespace Tambrel
