#pragma once
#include "engine/describe/Class.h"

namespace Tambrel {

// A value of any type in content or stored data: the name of its type, and its LiteJson. Loading knows the registered
// classes and the plain types by name; anything else comes back as a JSONValue.
class JSONSerializedValue {
public:
    static void Describe(Engine::Describer<JSONSerializedValue>& type);

    // Null unless it holds a T. What is changed there is stored.
    template <class T>
    T* Value() const {
        const bool isT = valueClass ? valueClass->Type() == typeid(T) : valueType == Engine::ValueTypeOf<T>();
        return isT ? static_cast<T*>(value.get()) : nullptr;
    }
    template <class T>
    void SetValue(T newValue) {
        value = std::make_shared<T>(std::move(newValue));
        valueType = Engine::ValueTypeOf<T>();
        valueClass = nullptr;
        type = PlainNameOf(*valueType).value_or(Engine::TypeNames::FullNameOf<T>());
    }

private:
    static std::optional<std::string> PlainNameOf(const Engine::ValueType& type);
    std::string Json() const;
    void SetJson(const std::string& text) { json = text; }
    void OnAfterDeserialize();

    std::string type;
    std::string json;  // as it was loaded
    std::shared_ptr<void> value;
    const Engine::ValueType* valueType = nullptr;  // one of these two tells what the value is
    const Engine::Class* valueClass = nullptr;
};

}  // namespace Tambrel
