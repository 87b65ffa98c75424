#pragma once
#include "engine/describe/Class.h"

namespace Analytics {

// Marks a back end with what manifests and stored events call it, whatever its namespace is here.
struct BackEndModule {
    std::string name;  // "Modules.Adjust"
};

// "Modules.Adjust.AdjustAnalyticsServiceImplementor": the key of its sampling.
std::string FullNameOfBackEnd(const Engine::Class& type);
// The same, then a comma and the module: what a cached event is addressed with.
std::string StoredNameOfBackEnd(const Engine::Class& type);
// Null unless a registered back end is called so: stored text never leads to any other class.
const Engine::Class* FindBackEnd(std::string_view storedName);

}  // namespace Analytics
