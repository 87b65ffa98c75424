#pragma once
#include "engine/resources/Asset.h"

namespace Tambrel {

// The A/B data that parts of the program need besides the game's own, by the names of their classes: the file
// RequiredAbDataStorage.yaml.
class RequiredAbDataStorage final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<RequiredAbDataStorage>& type);

    // In the order of the file. A name that no class has is logged and left out.
    std::vector<const Engine::Class*> GetAllTestDataTypes() const;

    std::vector<std::string> requiredAbDataClasses;
};

}  // namespace Tambrel
