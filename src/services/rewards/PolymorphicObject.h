#pragma once
#include "engine/describe/Class.h"

#include <memory>
#include <string>

namespace Tambrel {

// Is stored as JSON together with the name of its class, and so comes back as what it was. Subclasses are registered.
struct PolymorphicObject {
    static void Describe(Engine::Describer<PolymorphicObject>& type);
    virtual ~PolymorphicObject() = default;

    std::string AssemblyQualifiedName() const;  // of its class; players have it stored under this name

    // An error for a text that is no object, and for one of a class that is no T.
    template <class T>
    static std::shared_ptr<T> FromJson(const std::string& json) {
        return std::static_pointer_cast<T>(Read(json, Engine::ClassOf<T>()));
    }

private:
    static std::shared_ptr<PolymorphicObject> Read(const std::string& json, const Engine::Class& wanted);
};

}  // namespace Tambrel
