#pragma once
#include "engine/describe/Class.h"
#include "framework/json/JSONValue.h"

namespace Tambrel {

// Gives one type a form of its own in LiteJson: an object, which names the type in its member "__type".
class JSONCustomConverter {
public:
    static constexpr const char* TypeMember = "__type";

    virtual ~JSONCustomConverter() = default;

    virtual bool IsCanBeDeserialized(std::string_view typeName) const = 0;
    virtual bool IsCanBeDeserialized(const Engine::ValueType& type) const = 0;

    // `value` points to a variable of the type.
    virtual JSONValue::Members Serialize(const void* value) const = 0;
    // A member that is missing or of no use is a FormatError.
    virtual JSONValue Deserialize(const JSONValue::Members& members) const = 0;
};

// {"__type":"DateTime","iso":"2024-07-05T12:00:00Z"}: universal time, in whole seconds.
class JSONDateTimeConverter final : public JSONCustomConverter {
public:
    bool IsCanBeDeserialized(std::string_view typeName) const override { return typeName == "DateTime"; }
    bool IsCanBeDeserialized(const Engine::ValueType& type) const override;
    JSONValue::Members Serialize(const void* value) const override;
    JSONValue Deserialize(const JSONValue::Members& members) const override;
};

// {"__type":"AnimationCurve","keys":[...]}
class JSONAnimationCurveConverter final : public JSONCustomConverter {
public:
    bool IsCanBeDeserialized(std::string_view typeName) const override { return typeName == "AnimationCurve"; }
    bool IsCanBeDeserialized(const Engine::ValueType& type) const override;
    JSONValue::Members Serialize(const void* value) const override;
    JSONValue Deserialize(const JSONValue::Members& members) const override;
};

// A key doesn't name its type, so it can be read back only inside a curve.
class JSONKeyFrameConverter final : public JSONCustomConverter {
public:
    bool IsCanBeDeserialized(std::string_view typeName) const override { return typeName == "Keyframe"; }
    bool IsCanBeDeserialized(const Engine::ValueType& type) const override;
    JSONValue::Members Serialize(const void* value) const override;
    JSONValue Deserialize(const JSONValue::Members& members) const override;
};

}  // namespace Tambrel
