#pragma once
#include "engine/scene/Component.h"
#include "services/screens/ScreenType.h"

namespace Engine {
class Button;
}

namespace Tambrel {

// The root of a small window over the screens. Its close buttons close it.
// A subclass that has hooks of its own calls the ones here as well.
class PopupBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<PopupBase>& type);

    static Engine::Event<Tambrel::PopupType>& OnShowPopup();
    static Engine::Event<Tambrel::PopupType>& OnClosePopup();

    virtual Tambrel::PopupType PopupType() const { return Tambrel::PopupType::None; }

protected:
    void OnStart() override;
    void OnEnable() override;
    void OnDestroy() override;

private:
    void CloseButton_OnClick();

    std::vector<Engine::Ref<Engine::Button>> closeButtons;  // set in the template
};

}  // namespace Tambrel
