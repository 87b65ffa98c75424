#pragma once
#include "engine/core/Event.h"

#include <string>

namespace Tambrel {

// The player's settings and counters as the framework's own screens and rules know them, kept in the preferences.
class IStatisticsManager {
public:
    virtual ~IStatisticsManager() = default;

    virtual bool IsVibrationEnabled() const = 0;
    virtual void SetVibrationEnabled(bool enabled) = 0;
    virtual bool IsMusicEnabled() const = 0;
    virtual void SetMusicEnabled(bool enabled) = 0;
    virtual bool IsSoundEnabled() const = 0;
    virtual void SetSoundEnabled(bool enabled) = 0;

    virtual int CurrentLevelNumber() const = 0;  // from 1
    virtual void SetCurrentLevelNumber(int number) = 0;
    virtual Engine::Event<int>& OnCurrentLevelChanged() = 0;

    virtual int CurrentKeysCount() const = 0;
    virtual void SetCurrentKeysCount(int count) = 0;
    virtual int CurrentStarsCount() const = 0;
    virtual void SetCurrentStarsCount(int count) = 0;
    virtual int SoftCurrency() const = 0;
    virtual void SetSoftCurrency(int amount) = 0;

    virtual std::string CountryCode() const = 0;  // two letters; empty until it is known
    virtual void SetCountryCode(const std::string& code) = 0;
    virtual bool IsLocatedInChina() const = 0;
};

}  // namespace Tambrel
