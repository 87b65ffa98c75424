#pragma once
#include "engine/core/Log.h"
#include "engine/json/JsonText.h"

#include <optional>

namespace Tambrel {

// A record or list from the plug-in. Nothing for an empty text; one that can't be read is logged and the same.
template <class T>
std::optional<T> ReadGpgsJson(const std::string& text) {
    try {
        if (!text.empty()) return Engine::FromJsonText<T>(text);
    } catch (const Engine::FormatError& error) {
        Engine::Log::Warning(std::string("An answer of Play Games can't be read: ") + error.what());
    }
    return std::nullopt;
}

}  // namespace Tambrel
