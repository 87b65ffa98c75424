#pragma once
#include "engine/json/JsonForward.h"

namespace Host {

// Gives some types a JSON form of their own. Converters have no state, so serializers may share them.
// `value` points to a variable of the type.
class JsonConverter {
public:
    virtual ~JsonConverter() = default;

    virtual Engine::Json WriteJson(const Engine::ValueType& type, const void* value) const = 0;  // null gives null
    // JSON of another form is a FormatError, and the variable stays as it was.
    virtual void ReadJson(const Engine::Json& json, const Engine::ValueType& type, void* value) const = 0;
    virtual bool CanConvert(const Engine::ValueType& type) const = 0;
};

// Colours as {"a": 1, "r": 1, "g": 0.5, "b": 0}, from 0 to 1 also for a Color32. Null reads as transparent black.
// Any other type is an InvalidCast.
class ColorConverter final : public JsonConverter {
public:
    Engine::Json WriteJson(const Engine::ValueType& type, const void* value) const override;
    void ReadJson(const Engine::Json& json, const Engine::ValueType& type, void* value) const override;
    bool CanConvert(const Engine::ValueType& type) const override;
};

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
