/*
 * Maps each kind of widget model to the template that shows it. The constructor loads the
 * templates by name and registers them under the models' C++ types; GetTemplate then finds the one
 * for a given model. A new kind of model needs a line in the constructor, or a described base that
 * has one.
 */
#include "devmenu/WidgetsConfigStorage.h"

#include "devmenu/cameras/CameraUtilitiesView.h"
#include "devmenu/info/AbTestView.h"
#include "devmenu/info/BuildInfoView.h"
#include "devmenu/models/ButtonModels.h"
#include "devmenu/models/ChoiceModels.h"
#include "devmenu/models/ColorModel.h"
#include "devmenu/models/GroupModels.h"
#include "devmenu/models/InputModels.h"
#include "devmenu/models/SliderModel.h"
#include "devmenu/models/TransformModel.h"
#include "devmenu/models/VectorModels.h"
#include "devmenu/schemes/ColorSchemeModel.h"
#include "engine/core/Run.h"
#include "engine/resources/Resources.h"

using namespace Engine;

namespace DevMenu {

WidgetsConfigStorage& WidgetsConfigStorage::Instance() {
    static PerRun<WidgetsConfigStorage> instance;
    return *instance;
}

WidgetsConfigStorage::WidgetsConfigStorage() {
    RegisterWidget<AbTestModel>(LoadTemplate("AbTestWidget"));
    RegisterWidget<ButtonModel>(LoadTemplate("ButtonWidget"));
    RegisterWidget<CameraUtilitiesModel>(LoadTemplate("CameraUtilsWidget"));
    RegisterWidget<ColorSchemeModel>(LoadTemplate("ColorSchemeWidget"));
    RegisterWidget<ColorModel>(LoadTemplate("ColorWidget"));
    RegisterWidget<DropdownModel>(LoadTemplate("DropdownWidget"));
    RegisterWidget<DoubleButtonModel>(LoadTemplate("DoubleButtonWidget"));
    // The three input models share one template, so its view has to cope with each of them.
    RegisterWidget<FloatInputModel>(LoadTemplate("InputWidget"));
    RegisterWidget<InputModel>(LoadTemplate("InputWidget"));
    RegisterWidget<IntInputModel>(LoadTemplate("InputWidget"));
    RegisterWidget<RadioModel>(LoadTemplate("RadioWidget"));
    RegisterWidget<SeparatorModel>(LoadTemplate("SeparatorWidget"));
    RegisterWidget<SliderModel>(LoadTemplate("SliderWidget"));
    RegisterWidget<SwitchModel>(LoadTemplate("SwitchWidget"));
    RegisterWidget<TransformModel>(LoadTemplate("TransformWidget"));
    RegisterWidget<TumblerModel>(LoadTemplate("TumblerWidget"));
    RegisterWidget<Vector2Model>(LoadTemplate("Vector2Widget"));
    RegisterWidget<Vector3Model>(LoadTemplate("Vector3Widget"));
    RegisterWidget<WidgetGroupModel>(LoadTemplate("WidgetGroup"));
    RegisterWidget<BuildInfoModel>(LoadTemplate("BuildInfoWidget"));
}

// Gives the view at the template's root. The constructor registers the result as it is, null
// included.
Ref<const WidgetView> WidgetsConfigStorage::LoadTemplate(std::string_view path) {
    const std::shared_ptr<Template> found = Resources::Load<Template>(path);
    if (!found) return nullptr;
    // The view returned belongs to the template, while the pointer that holds the template here
    // ends with this call.
    found->StayLoaded();
    return found->Root().Get<WidgetView>();
}

Ref<const WidgetView> WidgetsConfigStorage::GetTemplate(const WidgetModel& model) const {
    // The C++ type comes first, as it may be more exact than GetClass, which a derived model need
    // not override.
    if (const auto* own = templates.Find(typeid(model))) return *own;
    // Starts at the model's described class and climbs by the first base alone; further bases are
    // not searched. A described model derived from CameraUtilitiesModel, with no template of its
    // own, ends up with that of CameraUtilitiesModel.
    for (const Class* type = &model.GetClass(); type; type = type->Bases().empty() ? nullptr : type->Bases().front()) {
        if (const auto* found = templates.Find(type->Type())) return *found;
    }
    throw KeyMissing("No template shows a " + model.GetClass().Name() + ".");
}

}  // namespace DevMenu
