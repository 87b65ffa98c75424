#include "engine/canvas/RawImage.h"

namespace Engine {

void RawImage::Describe(Describer<RawImage>& type) {
    type.Base<Graphic>();
    type.Property<std::shared_ptr<Picture>>("picture", &RawImage::Texture, &RawImage::SetTexture);
    type.Property<Vector2>(
        "partMin", [](const RawImage& image) { return image.part.min; },
        [](RawImage& image, const Vector2& min) {
            image.SetPart({min, image.part.max});
        });
    type.Property<Vector2>(
        "partMax", [](const RawImage& image) { return image.part.max; },
        [](RawImage& image, const Vector2& max) {
            image.SetPart({image.part.min, max});
        });
}
ENGINE_REGISTER(RawImage);

void RawImage::SetTexture(std::shared_ptr<Picture> newPicture) {
    if (picture == newPicture) return;
    picture = std::move(newPicture);
    MarkChanged();
}

void RawImage::SetPart(const Rect& newPart) {
    if (part == newPart) return;
    part = newPart;
    MarkChanged();
}

Vector2 RawImage::PreferredSize() const { return picture ? Vector2(picture->Width(), picture->Height()) : Vector2(0); }

void RawImage::Build(CanvasShape& shape) {
    shape.picture = picture;
    shape.Add(Rectangle().Area(), part, ToVector(colour));
}

}  // namespace Engine
