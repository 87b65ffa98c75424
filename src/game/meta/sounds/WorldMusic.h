#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace Tambrel {

// On a level's template: what is played there.
class WorldMusic final : public Engine::Component {
public:
    static void Describe(Engine::Describer<WorldMusic>& type);

private:
    void OnEnable() override;

    std::string piece;  // a sound's key
};

}  // namespace Tambrel
