#include "kit_templates/builder/progress/TrophiesService.h"

#include "engine/resources/Template.h"
#include "framework/state/CustomPrefs.h"
#include "kit_templates/builder/data/BuilderData.h"

#include <algorithm>

using Tambrel::CustomPrefs;

namespace Kit::Builder {

// A stored level for which the data has no trophy would keep the park from being made.
int TrophiesService::GetLevelTrophy(const std::string& type) const {
    return std::clamp(CustomPrefs::GetInt(GetKey(type)), 0, GetMaxLevel(type));
}

int TrophiesService::GetLevelTrophyInLobby(const std::string& type) const {
    return std::clamp(CustomPrefs::GetInt(GetTrophyInLobbyKey(type)), 0, GetMaxLevel(type));
}

int TrophiesService::GetMaxLevel(const std::string& type) const {
    const TrophyData* trophy = BuilderData::Instance().GetTrophyData(type);
    return trophy ? static_cast<int>(trophy->levels.size()) : 0;
}

void TrophiesService::IncrementLevelTrophy(const std::string& type) {
    const int level = GetLevelTrophy(type);
    if (level < GetMaxLevel(type)) CustomPrefs::SetInt(GetKey(type), level + 1);
}

void TrophiesService::EqualizeLevelTrophy(const std::string& type) {
    CustomPrefs::SetInt(GetTrophyInLobbyKey(type), GetLevelTrophy(type));
}

std::shared_ptr<Engine::Template> TrophiesService::GetTemplateTrophy(const std::string& type, int level) const {
    const Tambrel::AssetLink* link = BuilderData::Instance().GetTrophyTemplate(type, level);
    if (!link) return nullptr;
    return std::dynamic_pointer_cast<Engine::Template>(Tambrel::AssetLink(*link).GetAsset());
}

}  // namespace Kit::Builder
