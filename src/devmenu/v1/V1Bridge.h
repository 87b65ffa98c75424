/*
 * Lets code written for the first menu's Add calls fill the overlay instead. A class derives from
 * V1Bridge and calls the protected functions, which build a model, add it to the shared DevContent
 * and return it. The models returned are the overlay's own types, so a caller that kept a
 * first-menu description has to keep one of these instead.
 */
#pragma once
#include "devmenu/DevContent.h"
#include "devmenu/models/ColorModel.h"
#include "devmenu/models/InputModels.h"
#include "devmenu/models/MakeModels.h"
#include "devmenu/schemes/ColorSchemeModel.h"

namespace DevMenu {

// The first menu's way of adding widgets, on the overlay: derive from this instead of BaseDevContent.
// Radio buttons and switches become drop-downs.
class V1Bridge {
public:
    virtual ~V1Bridge() = default;

protected:
    using Texts = std::vector<std::string>;

    // The instance is fetched while the base is being constructed, so a derived class can add
    // widgets in its own constructor already, and DevContent must be obtainable by then.
    V1Bridge() : devContent(&DevContent::Instance()) {}

    // The tab is passed to DevContent::AddWidget as it is, here and in the functions below. -1 is
    // what goes there when the caller names none.
    std::shared_ptr<ButtonModel> AddButtonWidget(std::string label, std::string text, Engine::Delegate<> callback,
                                                 int tab = -1);
    std::shared_ptr<ColorModel> AddColorWidget(std::string label, const Engine::Colour& colour,
                                               Engine::Delegate<Engine::Colour> onChange, int tab = -1);
    std::shared_ptr<DropdownModel> AddDropdownWidget(std::string label, Texts options, Engine::Delegate<int> onChange,
                                                     int selected = 0, int tab = -1);
    std::shared_ptr<DropdownModel> AddRadiobuttonsWidget(std::string label, Texts options,
                                                         Engine::Delegate<int> onChange, int selected = 0,
                                                         int tab = -1);
    std::shared_ptr<ColorSchemeModel> AddColorSchemeWidget(int tab = -1);
    void AddStaticCameraPresetsWidget() {}  // adds nothing: see CameraUtilitiesModel
    std::shared_ptr<InputModel> AddInputWidget(std::string label, Engine::Delegate<std::string> setValue, int tab = -1);
    std::shared_ptr<IntInputModel> AddInputIntWidget(std::string label, Engine::Delegate<int> setValue, int tab = -1);
    std::shared_ptr<FloatInputModel> AddInputFloatWidget(std::string label, Engine::Delegate<float> setValue,
                                                         int tab = -1);
    // The three overloads differ only in what the handler is told: the text, the index, or both. A
    // bare nullptr fits each of them and is therefore ambiguous, so pass a typed Delegate when
    // there is no handler.
    std::shared_ptr<DropdownModel> AddSwitchWidget(std::string label, Texts items, int index,
                                                   Engine::Delegate<std::string> onValueChange, int tab = -1);
    std::shared_ptr<DropdownModel> AddSwitchWidget(std::string label, Texts items, int index,
                                                   Engine::Delegate<int> onIndexChange, int tab = -1);
    std::shared_ptr<DropdownModel> AddSwitchWidget(std::string label, Texts items, int index,
                                                   Engine::Delegate<int, std::string> onChange, int tab = -1);
    std::shared_ptr<TumblerModel> AddTumblerWidget(std::string label, bool isOn, Engine::Delegate<bool> onChange,
                                                   int tab = -1);
    std::shared_ptr<SeparatorModel> AddSeparator(std::string label, int tab = -1);
    // The value comes before its limits: 5, 0, 10 means 5 in a range from 0 to 10.
    std::shared_ptr<SliderModel> AddSlider(std::string label, float value, float min, float max,
                                           Engine::Delegate<float> onChange, int tab = -1);

    Engine::Ref<DevContent> devContent;
};

}  // namespace DevMenu
