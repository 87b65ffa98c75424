#pragma once
#include "framework/events/EventAggregator.h"

namespace Kit {

// Sent through the EventDispatcher when the player has turned a switch of the kit's settings popup.

struct SoundValueChanged : Tambrel::IEvent {
    explicit SoundValueChanged(bool isOn) : isOn(isOn) {}
    bool isOn;
};

struct MusicValueChanged : Tambrel::IEvent {
    explicit MusicValueChanged(bool isOn) : isOn(isOn) {}
    bool isOn;
};

struct VibrationValueChanged : Tambrel::IEvent {
    explicit VibrationValueChanged(bool isOn) : isOn(isOn) {}
    bool isOn;
};

}  // namespace Kit
