#pragma once
#include "services/rewards/TrophyType.h"

#include <memory>

namespace Engine {
class Template;
}

namespace Tambrel {

// Prizes for bonus and boss levels: how many of each the player has won, and how many already stand in the fun fair.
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
