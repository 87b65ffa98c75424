#pragma once
#include "framework/serialization/FieldAttributes.h"
#include "framework/singletons/AssetSingleton.h"

namespace Tambrel {

// Marks the field in which a service holds A/B data whose class belongs in the list below:
//
//     type.Mark(FieldAttributes().On("abTestData", RequiredAbData()));
struct RequiredAbData {};

// The A/B data that parts of the program need besides the game's own, by the names of their classes: the file
// RequiredAbDataStorage.yaml.
class RequiredAbDataStorage final : public AssetSingleton<RequiredAbDataStorage> {
public:
    static void Describe(Engine::Describer<RequiredAbDataStorage>& type);

    void AddTestData(const Engine::Class& type);  // unless it is there
    void RemoveTestData(const Engine::Class& type);

    // In the order of the file. Null for a name that no class has.
    std::vector<const Engine::Class*> GetAllTestDataTypes() const;

    std::vector<std::string> requiredAbDataClasses;
};

}  // namespace Tambrel
