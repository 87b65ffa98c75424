#pragma once
#include "engine/describe/Class.h"

namespace Host {

// A described type that is known only at run time: a class with virtual functions, or the type of a plain value.
struct AnyType {
    const Engine::Class* objectClass = nullptr;
    const Engine::ValueType* valueType = nullptr;  // instead of the class
    const std::type_info* info = nullptr;

    template <class T>
    static AnyType Of() {
        if constexpr (std::is_polymorphic_v<T>) return {&Engine::ClassOf<T>(), nullptr, &typeid(T)};
        else return {nullptr, Engine::ValueTypeOf<T>(), &typeid(T)};
    }
};

// An object of such a type, or none.
class AnyObject {
public:
    AnyObject() = default;
    AnyObject(AnyType type, std::shared_ptr<void> object) : type(type), object(std::move(object)) {}
    template <class T>
    AnyObject(std::shared_ptr<T> object) : AnyObject(AnyType::Of<T>(), std::move(object)) {}

    // One that the caller keeps while it is used.
    template <class T>
    static AnyObject Lent(const T& object) {
        return std::shared_ptr<T>(std::shared_ptr<T>(), const_cast<T*>(&object));
    }

    explicit operator bool() const { return object != nullptr; }
    const AnyType& Type() const { return type; }
    void* Get() const { return object.get(); }

    // Null when it is neither a T nor described as derived from it.
    template <class T>
    std::shared_ptr<T> As() const {
        if (!object) return nullptr;
        if (*type.info == typeid(T)) return std::static_pointer_cast<T>(object);
        void* part = type.objectClass ? type.objectClass->Cast(object.get(), Engine::ClassOf<T>()) : nullptr;
        return part ? std::shared_ptr<T>(object, static_cast<T*>(part)) : nullptr;
    }

private:
    AnyType type;
    std::shared_ptr<void> object;
};

}  // namespace Host
