#pragma once
#include "game/overrides/Sections.h"

namespace Tambrel {

class ITimeService;

// Holds what a developer changed in this run; nothing of it is stored.
class UaServiceImpl final : public IUaService {
public:
    UaServiceImpl(ITimeService& time, ICurrencyService& currency);

    // The hub's service with all that can be set. For the developer overlay; the game only asks.
    static UaServiceImpl& Instance();

    Ua::CameraImpl& Camera() override { return camera; }
    Ua::ColorsImpl& Colors() override { return colors; }
    Ua::GuiImpl& Gui() override { return gui; }
    Ua::InputImpl& Input() override { return input; }
    Ua::LevelsImpl& Levels() override { return levels; }
    Ua::ShootingGalleryImpl& ShootingGallery() override { return shootingGallery; }
    Ua::JudgesImpl& Judges() override { return judges; }
    Ua::AdImpl& Ad() override { return ad; }
    Ua::VibrationsImpl& Vibrations() override { return vibrations; }
    Ua::MiscImpl& Misc() { return misc; }

private:
    Ua::CameraImpl camera;
    Ua::ColorsImpl colors;
    Ua::GuiImpl gui;
    Ua::InputImpl input;
    Ua::LevelsImpl levels;
    Ua::MiscImpl misc;
    Ua::ShootingGalleryImpl shootingGallery;
    Ua::JudgesImpl judges;
    Ua::AdImpl ad;
    Ua::VibrationsImpl vibrations;
    Engine::Subscription overlayOpened;
};

}  // namespace Tambrel
