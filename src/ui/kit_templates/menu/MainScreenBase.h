#pragma once
#include "ui/kit_templates/widgets/ListeningItem.h"

namespace Kit {

// The least that a main screen has: a button to play.
class MainScreenBase : public ListeningScreen {
public:
    static void Describe(Engine::Describer<MainScreenBase>& type);

protected:
    void OnEnable() override { OnClick(playButton, {this, &MainScreenBase::PlayButton_OnClick}); }
    virtual void PlayButton_OnClick() {}

    Engine::Ref<Engine::Button> playButton;  // set in the template
};

}  // namespace Kit
