#pragma once
#include "engine/drawing/Picture.h"
#include "engine/drawing/Renderable.h"

namespace Engine {

// A flat picture in the world, as large as its pixels say, its middle on the object.
class SpriteRenderer final : public Renderable {
public:
    static void Describe(Describer<SpriteRenderer>& type);

    std::shared_ptr<Picture> picture;
    Colour colour = Colour::White;
    bool isFlippedX = false, isFlippedY = false;

private:
    void Show(DrawList& list) override;
};

}  // namespace Engine
