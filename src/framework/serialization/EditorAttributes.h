#pragma once
#include "engine/describe/Class.h"

// What a settings editor would want to know about a field; FieldAttributes puts them on one. The game reads none.
namespace Tambrel {

struct ButtonAttribute {};
struct EnumFlagsAttribute {};
struct OverrideAttribute {};
struct SceneNameAttribute {};
struct SerializableDictionaryAttribute {};
struct VectorCompactAttribute {};

// A list with one element for each value of the enumeration.
struct EnumArrayAttribute {
    std::string propertyName;
    const Engine::Enumeration* enumType = nullptr;
};

struct PropertyValueAttribute {
    std::string PropertyName;
};

// A text that is the path of such an asset.
struct ResourceLinkAttribute {
    const Engine::Class* resourceType = &Engine::ClassOf<Engine::Object>();
};

struct SortingLayerAttribute {
    std::string propertyName;
};

}  // namespace Tambrel
