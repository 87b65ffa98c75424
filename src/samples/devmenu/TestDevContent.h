#pragma once
#include "devmenu/NullableWidget.h"
#include "devmenu/models/ColorModel.h"

namespace DevMenu {

// Fills the overlay with widgets of every kind, each of which writes its changes to the log.
class TestDevContent final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TestDevContent>& type);

private:
    void OnStart() override;
    void AddChoices();
    void AddInputs();
    void AddVectors();
    void AddGroups();

    Engine::Ref<Engine::Transform> objectToTransform;  // set in the scene
    std::shared_ptr<ColorModel> colorModel;
    std::optional<NullableWidget<ColorModel>> nullableColor;
};

}  // namespace DevMenu
