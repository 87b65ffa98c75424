#include "ads/crosspromo/views/PlatformButton.h"

#include "engine/canvas/Image.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Need.h"

using namespace Engine;

namespace CrossPromo::Utils {

void PlatformButton::Describe(Describer<PlatformButton>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PlatformButton, iosSprite, androidSprite);
}
ENGINE_REGISTER(PlatformButton);

void PlatformButton::OnWake() {
    Image& image = Need<Image>(*this);
    image.SetSprite(androidSprite);
    image.SetNativeSize();
}

}  // namespace CrossPromo::Utils
