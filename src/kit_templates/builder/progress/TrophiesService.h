#pragma once
#include <memory>
#include <string>

namespace Engine {
class Template;
}

namespace Kit::Builder {

// The levels of the player's trophies. One is new while the level on its stand, "in the lobby", is below the level
// earned. A type is a key of the data's table of trophies.
class TrophiesService {
public:
    int GetLevelTrophy(const std::string& type) const;
    int GetLevelTrophyInLobby(const std::string& type) const;
    int GetMaxLevel(const std::string& type) const;  // 0 for a type that there isn't
    bool IsMaxLevelInLobby(const std::string& type) const { return GetLevelTrophyInLobby(type) >= GetMaxLevel(type); }

    void IncrementLevelTrophy(const std::string& type);  // how a game awards one; nothing at the highest level
    void EqualizeLevelTrophy(const std::string& type);   // it has come to its stand

    std::shared_ptr<Engine::Template> GetTemplateTrophy(const std::string& type, int level) const;  // or null

    static std::string GetKey(const std::string& type) { return "trophy_" + type; }
    static std::string GetTrophyInLobbyKey(const std::string& type) { return GetKey(type) + "_in_lobby"; }
};

}  // namespace Kit::Builder
