#pragma once
#include "services/levels/LevelInfo.h"

#include <memory>

namespace Engine {
class Template;
}

namespace Tambrel {

// Prizes for bonus and boss levels; each comes in bronze, silver and gold.
ENGINE_ENUM(TrophyType, int, None = 0, Bonus_Kitchen = 1, Bonus_Pirates = 100, Boss_Phone = 200, Boss_Diamond = 300,
            Boss_Safe = 400)

inline constexpr TrophyType AllTypesExceptNone[] = {TrophyType::Bonus_Kitchen, TrophyType::Bonus_Pirates,
                                                    TrophyType::Boss_Phone, TrophyType::Boss_Diamond,
                                                    TrophyType::Boss_Safe};

// What a level in this place wins; None in the ordinary ones.
constexpr TrophyType GetTrophyTypeByEnvironment(EnvironmentType environment) {
    switch (environment) {
        case EnvironmentType::BossPhone: return TrophyType::Boss_Phone;
        case EnvironmentType::BossDiamond: return TrophyType::Boss_Diamond;
        case EnvironmentType::BossSafe: return TrophyType::Boss_Safe;
        case EnvironmentType::BonusKitchen:
        case EnvironmentType::MinigunKitchen: return TrophyType::Bonus_Kitchen;
        case EnvironmentType::BonusPirates:
        case EnvironmentType::BonusIsles:
        case EnvironmentType::BonusIsles02:
        case EnvironmentType::BonusIsles03: return TrophyType::Bonus_Pirates;
        default: return TrophyType::None;
    }
}

// How many trophies of each type the player has won, and how many already stand in the fun fair.
class ITrophiesService {
public:
    virtual ~ITrophiesService() = default;

    virtual int GetLevelTrophy(TrophyType type) const = 0;
    virtual void IncrementLevelTrophy(TrophyType type) = 0;
    virtual std::shared_ptr<Engine::Template> GetTemplateTrophy(TrophyType type, int level) const = 0;

    virtual int GetLevelTrophyInLobby(TrophyType type) const = 0;
    virtual bool IsMaxLevelInLobby(TrophyType type) const = 0;
    virtual void EqualizeLevelTrophy(TrophyType type) = 0;  // all that were won stand there now
};

}  // namespace Tambrel
