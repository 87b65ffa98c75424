#pragma once
#include "devmenu/models/SliderModel.h"
#include "devmenu/views/WidgetView.h"
#include "engine/canvas/Slider.h"

namespace DevMenu {

class SliderView final : public WidgetView {
public:
    static void Describe(Engine::Describer<SliderView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;
    void Show(const SliderModel& model);

private:
    // Set in the template
    Engine::Ref<Engine::Label> currentValue;
    Engine::Ref<Engine::Slider> slider;

    bool isFollowingModel = false;
};

}  // namespace DevMenu
