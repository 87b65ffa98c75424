#pragma once
#include <functional>

namespace Engine {

class Class;
struct ValueType;

// Gives one object the described values of another of the same class, properties through their setters. Both pointers
// are to the start of the whole object. `adjust` may change each value before the new object has it.
using ValueAdjuster = std::function<void(const ValueType& type, void* value)>;
void CopyFields(const Class& type, const void* from, void* to, const ValueAdjuster& adjust = nullptr);

}  // namespace Engine
