#pragma once
#include "engine/json/JsonText.h"
#include "host/serialization/JsonConverters.h"

namespace Host {

// Whatever the settings, a list, dictionary or record that is read replaces the one that a constructor made.
struct JsonSerializerSettings {
    std::vector<std::shared_ptr<const JsonConverter>> Converters;  // asked in order, before the engine's own forms
    Engine::JsonStyle Style{.hasEnumerationNumbers = true};

    const JsonConverter* ConverterFor(const Engine::ValueType& type) const {
        for (const auto& converter : Converters) {
            if (converter->CanConvert(type)) return converter.get();
        }
        return nullptr;
    }
};

}  // namespace Host
