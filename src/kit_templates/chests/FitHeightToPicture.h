#pragma once
#include "engine/canvas/Image.h"
#include "engine/drawing/Picture.h"

namespace Kit {

// The image keeps its width and gets the picture's shape. Without a picture it stays as it is.
inline void FitHeightToPicture(Engine::Image& image, const Engine::Picture* picture) {
    if (!picture || picture->Width() == 0) return;
    Engine::RectTransform& area = Engine::RectTransform::Of(image);
    const float width = area.Size().x;
    area.SetSize({width, width * static_cast<float>(picture->Height()) / static_cast<float>(picture->Width())});
}

}  // namespace Kit
