#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "services/screens/ScreenType.h"

namespace Tambrel {

// The root of every full screen. The screen service shows and closes them.
class ScreenBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<ScreenBase>& type) { type.Base<Component>(); }

    // For those who follow what the player sees. With a new screen, its own event comes before those of the old ones.
    static Engine::Event<Tambrel::ScreenType>& OnShowScreen();
    static Engine::Event<Tambrel::ScreenType>& OnCloseScreen();

    void Initialize(Tambrel::ScreenType newType);  // by the screen service, once the screen is awake
    void Close();                                  // the object goes at the end of the frame

    // None while it wakes.
    Tambrel::ScreenType ScreenType() const { return type; }

private:
    Tambrel::ScreenType type = Tambrel::ScreenType::None;
};

}  // namespace Tambrel
