/*
 * Declares a key-value store for the saved game whose contents live in memory and reach the
 * device's plug-in only through IPlugin. Game code sets and gets values at once, whereas saves and
 * loads are requests whose outcome arrives later in OnSaved and OnLoaded. The mutex guards the
 * JSON object, and the two flags are atomic because they are read without it. Callbacks are made
 * from shared_from_this and weak_from_this, so Initialize needs an object that a shared_ptr
 * already owns.
 */
#pragma once
#include "engine/bridge/JavaValue.h"
#include "engine/json/JsonForward.h"
#include "framework/contracts/PlayGames.h"

#include <mutex>

namespace Tambrel {

// The saved game through its plug-in. A load that fails leaves the values as they were. Held by a std::shared_ptr.
class SavedGamesGpgs final : public ISavedGamesGpgs, public std::enable_shared_from_this<SavedGamesGpgs> {
public:
    class IPlugin {
    public:
        virtual ~IPlugin() = default;
        // The default argument belongs to this declaration. The overriders have none, so a call
        // without arguments has to go through an IPlugin.
        virtual void CallStatic(const std::string& methodName, const Engine::JavaArguments& arguments = {}) = 0;
    };
    class JavaPlugin final : public IPlugin {
    public:
        void CallStatic(const std::string& methodName, const Engine::JavaArguments& arguments) override;
    };
    // Swallows the requests, so no answer to a save or load comes from it.
    class NoPlugin final : public IPlugin {
    public:
        void CallStatic(const std::string&, const Engine::JavaArguments&) override {}
    };

    explicit SavedGamesGpgs(std::shared_ptr<ISocialGpgs> social,
                            std::unique_ptr<IPlugin> plugin = std::make_unique<JavaPlugin>());
    ~SavedGamesGpgs() override;

    bool IsAuthenticated() const override;
    bool IsLoaded() const override { return isLoaded; }
    void Initialize() override;

    void SetBool(const std::string& key, bool value, bool shouldSaveImmediately) override;
    void SetFloat(const std::string& key, float value, bool shouldSaveImmediately) override;
    void SetDouble(const std::string& key, double value, bool shouldSaveImmediately) override;
    void SetInt(const std::string& key, int value, bool shouldSaveImmediately) override;
    void SetDateTime(const std::string& key, Engine::DateTime value, bool shouldSaveImmediately) override;
    void SetString(const std::string& key, const std::string& value, bool shouldSaveImmediately) override;

    bool GetBool(const std::string& key, bool fallback) const override;
    float GetFloat(const std::string& key, float fallback) const override;
    double GetDouble(const std::string& key, double fallback) const override;
    int GetInt(const std::string& key, int fallback) const override;
    Engine::DateTime GetDateTime(const std::string& key, Engine::DateTime fallback) const override;
    std::string GetString(const std::string& key, const std::string& fallback) const override;

    // True for a stored null as well, although the getters then return their fallback.
    bool HasKey(const std::string& key) const override;
    void DeleteKey(const std::string& key) override;
    // Empties the values in memory and saves the empty object if there were any.
    void DeleteAll() override;

    void Save() override;
    void LoadGameProgress() override;
    // Asks the plug-in to delete its stored game; the values in memory stay.
    void DeleteGameProgress() override;

private:
    void Set(const std::string& key, Engine::Json value, bool shouldSaveImmediately);
    // Returns a copy, so the caller can read it after the lock is gone.
    Engine::Json Get(const std::string& key) const;  // null when there is none
    void OnSaved(bool success);
    void OnLoaded(const std::string& json);

    std::shared_ptr<ISocialGpgs> social;
    std::unique_ptr<IPlugin> plugin;
    std::atomic<bool> isInitialized = false, isLoaded = false;

    mutable std::mutex mutex;                // of the progress, which is loaded on the plug-in's thread
    std::unique_ptr<Engine::Json> progress;  // an object; dates are ISO texts
};

}  // namespace Tambrel
