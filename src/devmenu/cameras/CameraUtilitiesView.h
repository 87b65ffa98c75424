/*
 * Pairs a model without data with a view that doesn't look at it: Init only starts the controls
 * inherited from CameraControls.
 */
#pragma once
#include "devmenu/cameras/CameraControls.h"
#include "devmenu/views/WidgetView.h"

namespace DevMenu {

// Derive from it, and add that to the overlay.
class CameraUtilitiesModel : public WidgetModel {
public:
    static void Describe(Engine::Describer<CameraUtilitiesModel>& type) { type.Base<WidgetModel>(); }
    // A derived model that doesn't override this is still shown by this class's template.
    const Engine::Class& GetClass() const override { return Engine::ClassOf<CameraUtilitiesModel>(); }

protected:
    CameraUtilitiesModel() : WidgetModel(Saved::No) {}
};

class CameraUtilitiesView final : public WidgetView, public CameraControls {
public:
    static void Describe(Engine::Describer<CameraUtilitiesView>& type);

    void Init(const std::shared_ptr<WidgetModel>&) override { InitControls(); }
};

}  // namespace DevMenu
