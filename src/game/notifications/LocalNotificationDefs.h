#pragma once
#include <string>
#include <vector>

namespace Tambrel {

class ICurrencyService;

// What one reminder says.
class LocalNotificationDef {
public:
    LocalNotificationDef() = default;
    LocalNotificationDef(std::string title, std::string text) : title(std::move(title)), text(std::move(text)) {}

    const std::string& Title() const { return title; }
    const std::string& Text() const { return text; }
    std::string ToString() const { return "Title: " + title + "; Text = " + text; }

private:
    std::string title, text;
};

struct LocalNotificationDefs {
    static const LocalNotificationDef RareLog, UniqueCannon, Lootbox, Fair, Bravik, FreeMinute, SomeFun, Bored,
        Roulette;
    static const std::vector<LocalNotificationDef> Novice;

    // None promises what the player has already. One is about keys while there aren't enough of them for the chests.
    static std::vector<LocalNotificationDef> GenerateDaily(const ICurrencyService& currency);
};

}  // namespace Tambrel
