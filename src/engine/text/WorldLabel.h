#pragma once
#include "engine/drawing/Renderable.h"
#include "engine/text/TextLines.h"

#include <string>

namespace Engine {

// Text that stands in the world, around its object and readable from where its forward axis points away from.
class WorldLabel final : public Renderable {
public:
    static void Describe(Describer<WorldLabel>& type);

    std::string text;
    std::shared_ptr<Font> font;                                     // without one, Fonts/Main
    float size = 1;                                                 // of the letters, in the world
    Engine::Alignment alignment = Engine::Alignment::MiddleCenter;  // about the object
    Colour colour = Colour::White;
    Colour outlineColour = Colour::Clear;
    float outlineWidth = 0.085f;  // share of the size
    float outlineDrop = 0;

    void Show(DrawList& list) override;
};

}  // namespace Engine
