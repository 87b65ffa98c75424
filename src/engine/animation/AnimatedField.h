#pragma once
#include "engine/describe/Class.h"

namespace Engine {

class Transform;

// One described field of an object in the scene that animations change.
class AnimatedField {
public:
    // `field` is "scale", "alpha" or, where several components have one of that name, "Image.colour"; "active" switches
    // the object. Its type is null, and Fault tells why, when there is no such object or field.
    AnimatedField(const Transform& root, const std::string& path, std::string_view field);

    const ValueType* Type() const { return type; }
    const std::string& Fault() const { return fault; }

    bool IsThere() const { return static_cast<bool>(owner); }  // until the object or component is destroyed
    void Read(void* value) const;
    void Write(const void* value) const;

private:
    Ref<Object> owner;
    void* start = nullptr;         // of the component in memory
    const Field* field = nullptr;  // null for an object's own switch
    const ValueType* type = nullptr;
    std::string fault;
};

}  // namespace Engine
