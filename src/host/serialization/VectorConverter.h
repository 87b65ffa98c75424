#pragma once
#include "host/serialization/JsonConverter.h"

namespace Host {

// Vectors as {"x": 1, "y": 2, "z": 3}, with as many members as they have. Null reads as zero. Any other type is written
// as null, and an InvalidCast to read.
class VectorConverter final : public JsonConverter {
public:
    VectorConverter() = default;
    VectorConverter(bool enableVector2, bool enableVector3, bool enableVector4)
        : EnableVector2(enableVector2), EnableVector3(enableVector3), EnableVector4(enableVector4) {}

    Engine::Json WriteJson(const Engine::ValueType& type, const void* value) const override;
    void ReadJson(const Engine::Json& json, const Engine::ValueType& type, void* value) const override;
    bool CanConvert(const Engine::ValueType& type) const override;

    bool EnableVector2 = true, EnableVector3 = true, EnableVector4 = true;
};

}  // namespace Host
