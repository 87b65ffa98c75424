#include "framework/serialization/JSONSerializedValue.h"

#include "framework/json/LiteJson.h"

#include <map>

using namespace Engine;

namespace Tambrel {

namespace {

// Under these names they are stored, whatever a compiler calls them.
const std::map<std::string, const ValueType*>& PlainTypes() {
    static const std::map<std::string, const ValueType*> types = {
        {"bool", ValueTypeOf<bool>()},         {"int", ValueTypeOf<int>()},
        {"long", ValueTypeOf<int64_t>()},      {"float", ValueTypeOf<float>()},
        {"double", ValueTypeOf<double>()},     {"string", ValueTypeOf<std::string>()},
        {"Vector2", ValueTypeOf<Vector2>()},   {"Vector3", ValueTypeOf<Vector3>()},
        {"Vector4", ValueTypeOf<Vector4>()},   {"Quaternion", ValueTypeOf<Quaternion>()},
        {"Colour", ValueTypeOf<Colour>()},     {"Curve", ValueTypeOf<Curve>()},
        {"DateTime", ValueTypeOf<DateTime>()},
    };
    return types;
}

}  // namespace

std::optional<std::string> JSONSerializedValue::PlainNameOf(const ValueType& type) {
    for (const auto& [name, plain] : PlainTypes()) {
        if (plain == &type) return name;
    }
    return std::nullopt;
}

void JSONSerializedValue::Describe(Describer<JSONSerializedValue>& type) {
    ENGINE_FIELDS(JSONSerializedValue, type);
    type.Property<std::string>("json", &JSONSerializedValue::Json, &JSONSerializedValue::SetJson);
    type.AfterLoading(&JSONSerializedValue::OnAfterDeserialize);
}

std::string JSONSerializedValue::Json() const {
    if (!value) return json;
    if (valueClass) return JSONSerializer::Serialize(*valueClass, value.get());
    return JSONSerializer::Serialize(*valueType, value.get());
}

void JSONSerializedValue::OnAfterDeserialize() {
    value = nullptr;
    if (json.empty()) return;
    valueClass = type.empty() ? nullptr : Class::Find(TypeNames::InContent(type));
    if (valueClass) {
        value = LiteJsonConvert::DeserializeObject(json, *valueClass);
        return;
    }
    const auto plain = PlainTypes().find(type);
    valueType = plain != PlainTypes().end() ? plain->second : ValueTypeOf<JSONValue>();
    const std::shared_ptr<void> read = valueType->make();
    if (LiteJson::Deserialize(json, *valueType, read.get())) value = read;
}

}  // namespace Tambrel
