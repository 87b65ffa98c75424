#include "framework/serialization/SerializedValue.h"

using namespace Engine;

namespace Tambrel {

void SerializedValue::Describe(Describer<SerializedValue>& type) {
    ENGINE_FIELDS(SerializedValue, parameterType, parameterName, boolValue, intValue, floatValue, stringValue,
                  objectValue, vector2Value, vector3Value);
}

SerializedValue::SerializedValue(const ValueType& type, std::string name) : parameterName(std::move(name)) {
    SetParameterType(type);
}

void SerializedValue::SetParameterType(const ValueType& type) {
    static const Dictionary<const ValueType*, SerializedType> kinds = {
        {ValueTypeOf<bool>(), SerializedType::Boolean},    {ValueTypeOf<int>(), SerializedType::Integer},
        {ValueTypeOf<float>(), SerializedType::Float},     {ValueTypeOf<std::string>(), SerializedType::String},
        {ValueTypeOf<Vector2>(), SerializedType::Vector2}, {ValueTypeOf<Vector3>(), SerializedType::Vector3},
    };
    if (type.kind == ValueKind::Enumeration) parameterType = SerializedType::Integer;
    else if (type.kind == ValueKind::Reference || type.kind == ValueKind::Asset)
        parameterType = SerializedType::ObjectReference;
    else parameterType = kinds.At(&type);
}

template <class Self, class Use>
void SerializedValue::WithStore(Self& self, const Use& use) {
    switch (self.parameterType) {
        case SerializedType::Boolean: return use(self.boolValue);
        case SerializedType::Integer: return use(self.intValue);
        case SerializedType::Float: return use(self.floatValue);
        case SerializedType::String: return use(self.stringValue);
        case SerializedType::ObjectReference: return use(self.objectValue);
        case SerializedType::Vector2: return use(self.vector2Value);
        case SerializedType::Vector3: return use(self.vector3Value);
        default: return;
    }
}

SerializedValue::Held SerializedValue::Value() const {
    Held value;
    WithStore(*this, [&]<class T>(const T& store) { value.emplace<T>(store); });
    return value;
}

void SerializedValue::SetValue(const Held& value) {
    WithStore(*this, [&]<class T>(T& store) {
        if (!std::holds_alternative<T>(value))
            throw InvalidCast(parameterName + " takes a " + NameOf(parameterType) + ".");
        store = std::get<T>(value);
    });
}

}  // namespace Tambrel
