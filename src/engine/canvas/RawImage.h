#pragma once
#include "engine/canvas/Graphic.h"

namespace Engine {

// Shows part of a picture stretched over the rectangle: for pictures made at run time, and for patterns that scroll.
class RawImage final : public Graphic {
public:
    static void Describe(Describer<RawImage>& type);

    const std::shared_ptr<Picture>& Texture() const { return picture; }
    void SetTexture(std::shared_ptr<Picture> newPicture);
    const Rect& Part() const { return part; }  // (0, 0) to (1, 1) is all of it
    void SetPart(const Rect& newPart);

    Vector2 PreferredSize() const override;

private:
    void Build(CanvasShape& shape) override;

    std::shared_ptr<Picture> picture;
    Rect part{Vector2(0), Vector2(1)};
};

}  // namespace Engine
