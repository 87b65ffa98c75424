#pragma once
#include "host/serialization/JsonConverter.h"

namespace Host {

// Colours as {"a": 1, "r": 1, "g": 0.5, "b": 0}, from 0 to 1 also for a Color32. Null reads as transparent black.
// Any other type is an InvalidCast.
class ColorConverter final : public JsonConverter {
public:
    Engine::Json WriteJson(const Engine::ValueType& type, const void* value) const override;
    void ReadJson(const Engine::Json& json, const Engine::ValueType& type, void* value) const override;
    bool CanConvert(const Engine::ValueType& type) const override;
};

}  // namespace Host
