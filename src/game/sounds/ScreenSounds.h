#pragma once
#include "game/sounds/EventSounds.h"

// What screens and small places sound like. Each adds its own when it wakes.
namespace Tambrel {

// Whoever shows the player's keys
class KeySoundController final : public EventSounds {
public:
    static void Describe(Engine::Describer<KeySoundController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
};

class PowerMeterSoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<PowerMeterSoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
    void OnEnable() override;
};

// Nine chests
class ChestsScreenSoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<ChestsScreenSoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
};

class SingleChestSoundController final : public EventSounds {
public:
    static void Describe(Engine::Describer<SingleChestSoundController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
    void OnStart() override;
};

class ShopSoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<ShopSoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
};

}  // namespace Tambrel
