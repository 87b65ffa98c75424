#pragma once
#include "engine/describe/Class.h"

#include <variant>

namespace Tambrel {

ENGINE_ENUM(SerializedType, int, Boolean = 1, Integer, Float, String, ObjectReference, Vector2, Vector3, Vector4, Rect,
            AnimationCurve, Bounds, Gradient, Quaternion, Generic)

// A named tuning value of one of a few simple kinds. Enumerations count as integers.
class SerializedValue {
public:
    static void Describe(Engine::Describer<SerializedValue>& type);

    using Held = std::variant<std::monostate, bool, int, float, std::string, Engine::Ref<Engine::Object>,
                              Engine::Vector2, Engine::Vector3>;

    SerializedValue() = default;
    SerializedValue(const Engine::ValueType& type, std::string name);
    template <class T>
    SerializedValue(const T& value, std::string name) : SerializedValue(*Engine::ValueTypeOf<T>(), std::move(name)) {
        SetValue(value);
    }

    // A type that has none of the kinds is a KeyMissing.
    void SetParameterType(const Engine::ValueType& type);

    // Only the kinds up to Vector3 hold anything. A value of another kind than the current one is an InvalidCast.
    Held Value() const;
    void SetValue(const Held& value);
    template <class E>
    requires std::is_enum_v<E>
    void SetValue(E value) { SetValue(static_cast<int>(value)); }

    SerializedType parameterType = SerializedType::Generic;
    std::string parameterName;

private:
    template <class Self, class Use>
    static void WithStore(Self& self, const Use& use);

    bool boolValue = false;
    int intValue = 0;
    float floatValue = 0;
    std::string stringValue;
    Engine::Ref<Engine::Object> objectValue;
    Engine::Vector2 vector2Value{0};
    Engine::Vector3 vector3Value{0};
};

}  // namespace Tambrel
