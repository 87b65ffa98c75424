#pragma once
#include "engine/app/Application.h"
#include "engine/core/Log.h"

namespace Analytics {

// What the wrappers of both SDKs do about the player's consent.

inline std::string ConsentText(bool isGiven) { return isGiven ? "True" : "False"; }

// An SDK must never run before the player was asked.
inline void QuitForMissingConsent() {
    Engine::Log::Error("You should call SetUserConsent method before Initialize!");
    Engine::Application::Quit();
}

}  // namespace Analytics
