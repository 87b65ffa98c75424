#pragma once
#include "engine/core/Event.h"

#include <string>
#include <vector>

namespace Tambrel {

class IStatisticsManager;

// Finds out in which country the player is, and notes it in the statistics.
class IGeoService {
public:
    virtual ~IGeoService() = default;
    virtual void Initialize(IStatisticsManager& statisticsManager, Engine::Delegate<bool> onComplete) = 0;
};

// The game's texts in the player's language.
class ILocalizationManager {
public:
    virtual ~ILocalizationManager() = default;

    virtual Engine::Event<const std::string&>& OnLocaleChanged() = 0;
    virtual std::string CurrentLocale() const = 0;
    virtual std::string DeviceLocale() const = 0;
    virtual bool HasLocale(const std::string& locale) const = 0;
    virtual bool TrySetLocale(const std::string& locale, bool isForce) = 0;
    virtual std::vector<std::string> GetAllLocales() const = 0;

    virtual std::string GetLocalizedText(const std::string& key) const = 0;
};

}  // namespace Tambrel
