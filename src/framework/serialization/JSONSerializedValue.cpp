#include "framework/serialization/JSONSerializedValue.h"

#include "framework/json/LiteJson.h"

using namespace Engine;

namespace Tambrel {

namespace {

template <class... Plain>
const ValueType* PlainTypeNamed(const std::string& name) {
    const ValueType* found = ValueTypeOf<JSONValue>();
    ((found = name == TypeNames::FullNameOf<Plain>() ? ValueTypeOf<Plain>() : found), ...);
    return found;
}

}  // namespace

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
    valueType = PlainTypeNamed<bool, int, int64_t, float, double, std::string, Vector2, Vector3, Vector4, Quaternion,
                               Colour, Curve, DateTime>(type);
    const std::shared_ptr<void> read = valueType->make();
    if (LiteJson::Deserialize(json, *valueType, read.get())) value = read;
}

}  // namespace Tambrel
