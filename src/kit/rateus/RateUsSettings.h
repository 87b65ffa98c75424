#pragma once
#include "framework/singletons/AssetSingleton.h"
#include "kit/rateus/IRateUsPersistence.h"

namespace Kit {

// Where the game is rated, and what the player's preferences say about it.
class RateUsSettings final : public Tambrel::AssetSingleton<RateUsSettings> {
public:
    static void Describe(Engine::Describer<RateUsSettings>& type);

    static constexpr const char* WasGameRatedKey = "was_game_rated";
    static constexpr const char* WasRateUsShownKey = "was_rate_us_shown";

    const std::string& UrlIos() const { return urlIos; }
    const std::string& UrlAndroid() const { return urlAndroid; }

    bool WasGameRated() const;
    void SetWasGameRated(bool rated);
    bool WasGameRateShown() const;
    void SetWasGameRateShown(bool shown);

private:
    std::string urlIos, urlAndroid;  // the game's pages in the stores
};

// For a game that has no place of its own to remember the question.
class StatisticsManagerPersistence final : public IRateUsPersistence {
public:
    bool WasRateUsShown() const override { return RateUsSettings::Instance().WasGameRateShown(); }
    void SetRateUsShown() override { RateUsSettings::Instance().SetWasGameRateShown(true); }
    void SetGameRated() override { RateUsSettings::Instance().SetWasGameRated(true); }
};

}  // namespace Kit
