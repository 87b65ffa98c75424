#pragma once
#include "engine/core/Dictionary.h"
#include "engine/maths/Colour.h"
#include "engine/scene/Component.h"

namespace Tambrel {

// Paints the white parts of a place, so that one place serves levels of many colours:
//
//     - {class: LevelPaint, colours: {Floor: "#3FA7F5", Wall: "#74C3FF"}}
class LevelPaint final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LevelPaint>& type);

private:
    void OnWake() override;

    Engine::Dictionary<std::string, Engine::Colour> colours;  // of all things below that are called so
};

}  // namespace Tambrel
