/*
 * Registers the camera widget's view, whose template fields are described by its CameraControls
 * base.
 */
#include "devmenu/cameras/CameraUtilitiesView.h"

using namespace Engine;

namespace DevMenu {

void CameraUtilitiesView::Describe(Describer<CameraUtilitiesView>& type) {
    type.Base<WidgetView>().Base<CameraControls>();
}
ENGINE_REGISTER(CameraUtilitiesView);

}  // namespace DevMenu
