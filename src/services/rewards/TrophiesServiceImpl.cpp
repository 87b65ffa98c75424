/*
 * Counts trophies in the preferences under two keys for each type, one for those won and one for
 * those standing in the lobby. EqualizeLevelTrophy brings the second up to the first.
 */
#include "services/rewards/TrophiesServiceImpl.h"

#include "engine/resources/Resources.h"
#include "services/assets/Paths.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

int TrophiesServiceImpl::GetLevelTrophy(TrophyType type) const {
    // Capped when read, not when counted: with a top level of 3, five wins give 3.
    return std::min(prefs.GetCount(PrefsKeys::Trophy::GetKey(type)), Paths::Trophies::GetMaxLevel());
}
void TrophiesServiceImpl::IncrementLevelTrophy(TrophyType type) {
    prefs.AddToCount(PrefsKeys::Trophy::GetKey(type), 1);
}

std::shared_ptr<Template> TrophiesServiceImpl::GetTemplateTrophy(TrophyType type, int level) const {
    return Resources::Load<Template>(Paths::Trophies::GetObjectPath(type, level));
}

int TrophiesServiceImpl::GetLevelTrophyInLobby(TrophyType type) const {
    return std::min(prefs.GetCount(PrefsKeys::Trophy::GetTrophyInLobbyKey(type)), Paths::Trophies::GetMaxLevel());
}
bool TrophiesServiceImpl::IsMaxLevelInLobby(TrophyType type) const {
    return GetLevelTrophyInLobby(type) >= Paths::Trophies::GetMaxLevel();
}
void TrophiesServiceImpl::EqualizeLevelTrophy(TrophyType type) {
    // Takes the capped count, so the number stored for the lobby doesn't pass the top level
    // either.
    prefs.SetInt(PrefsKeys::Trophy::GetTrophyInLobbyKey(type), GetLevelTrophy(type));
}

}  // namespace Tambrel
