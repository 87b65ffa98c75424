#pragma once
#include "engine/core/Dictionary.h"
#include "framework/contracts/PlayGames.h"

#include <mutex>

namespace Desktop {

// Play Games for the one player at this machine, kept in the player's folder. Whatever needs a player fails while
// nobody is signed in. Works from any thread.
class LocalPlayGames {
public:
    bool SignIn();
    void SignOut();
    std::optional<Tambrel::NativeUserProfile> Player();

    void AskWithSignIn(Tambrel::GooglePermission permission);  // besides those that every player gives
    bool Grant(Tambrel::GooglePermission permission);
    bool HasPermission(Tambrel::GooglePermission permission);

    bool Unlock(const std::string& achievementId);
    std::vector<Tambrel::NativeAchievement> Achievements();

    bool Submit(const std::string& board, int64_t score);
    std::optional<Tambrel::NativeScore> Best(const std::string& board, Tambrel::LeaderboardTimeSpan span);
    std::vector<std::string> Boards();

    bool SaveGame(const std::string& json);  // an empty one deletes it
    std::string SavedGame();

private:
    struct Account {
        static void Describe(Engine::Describer<Account>& type);

        bool isSignedIn = false;
        Tambrel::NativeUserProfile player;
        std::vector<Tambrel::GooglePermission> permissions;
        std::vector<Tambrel::NativeAchievement> achievements;
        // Oldest first, each lower than the one before: the best of any span is its first.
        Engine::Dictionary<std::string, std::vector<Tambrel::NativeScore>> scores;
        std::string savedGame;
    };

    Account Visible();  // an empty one while nobody is signed in
    // False when nobody is signed in before or after it, or it can't be written; then nothing has changed.
    bool Change(const std::function<void(Account&)>& change);
    Account& Stored();  // with the mutex held

    std::mutex mutex;
    std::optional<Account> account;  // read when first needed
    std::vector<Tambrel::GooglePermission> askedWithSignIn{Tambrel::GooglePermission::Profile,
                                                           Tambrel::GooglePermission::GamesLite};
};

}  // namespace Desktop
