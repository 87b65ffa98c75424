#pragma once
#include "services/rewards/ITrophiesService.h"

namespace Tambrel {

class IPrefsService;

class TrophiesServiceImpl final : public ITrophiesService {
public:
    explicit TrophiesServiceImpl(IPrefsService& prefs) : prefs(prefs) {}

    int GetLevelTrophy(TrophyType type) const override;
    void IncrementLevelTrophy(TrophyType type) override;
    std::shared_ptr<Engine::Template> GetTemplateTrophy(TrophyType type, int level) const override;
    int GetLevelTrophyInLobby(TrophyType type) const override;
    bool IsMaxLevelInLobby(TrophyType type) const override;
    void EqualizeLevelTrophy(TrophyType type) override;

private:
    IPrefsService& prefs;
};

}  // namespace Tambrel
