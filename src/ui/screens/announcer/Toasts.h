#pragma once
#include "engine/core/Dictionary.h"
#include "engine/describe/Enumeration.h"
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

#include <functional>
#include <memory>
#include <set>

namespace Engine {
class Label;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

// On which occasion the announcer speaks.
ENGINE_ENUM(ToastType, int, None = 0, Smile = 1, Joy = 2, Fail = 3, Anger = 4, GrindIncorrectNegative = 7,
            ShootPositive = 8, ShootNeutral = 9, ShootNegative = 10)

// A few words in a bubble that pop up, stay for a second and shrink away.
class Toast final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Toast>& type);

    void SetText(const std::string& text);  // without words there is no bubble
    Engine::Sequence Show();

    // Pops up whatever is given, and waits.
    static Engine::Sequence AppearSequence(Engine::Transform& target);

private:
    void OnWake() override;

    // Set in the template
    std::vector<Engine::Ref<Engine::Label>> labels;
    Engine::Ref<Engine::SceneObject> bubble;
};

// What is said on one occasion, never the same twice in a row.
class ToastPool {
public:
    explicit ToastPool(std::vector<std::string> phrases) : phrasesPool(std::move(phrases)) {}

    void Show(Engine::Transform& parent);  // in place of what it showed there
    bool IsShowing(const Engine::Transform& parent) const;
    void DisposeShowingToasts();

private:
    const std::string& NextPhrase();

    std::vector<std::string> phrasesPool;
    int latestShowedIndex = -1;
    std::vector<Engine::Ref<Toast>> showingToasts;  // some may be over
};

namespace ToastPoolFactory {

const Engine::Dictionary<ToastType, std::vector<std::string>>& AllPhrases();
// With the game's phrases; null when there are none for this occasion.
std::unique_ptr<ToastPool> Create(ToastType type);
}  // namespace ToastPoolFactory

// Makes the pool of a key when it is first needed, and keeps it, so that it remembers what it said last.
template <class T>
class ToastPoolCache {
public:
    explicit ToastPoolCache(std::function<std::unique_ptr<ToastPool>(T)> poolProvider)
        : poolProvider(std::move(poolProvider)) {}

    // Null when the provider has none.
    std::shared_ptr<ToastPool> TryGetPool(T key) {
        if (const auto* pool = cache.Find(key)) return *pool;
        const std::shared_ptr<ToastPool> pool = poolProvider(key);
        if (pool) cache[key] = pool;
        return pool;
    }

    void DisposePools() {
        for (const auto& [key, pool] : cache) pool->DisposeShowingToasts();
        cache.Clear();
    }

private:
    std::function<std::unique_ptr<ToastPool>(T)> poolProvider;
    Engine::Dictionary<T, std::shared_ptr<ToastPool>> cache;
};

// Several places for toasts. Each new toast gets one by chance: a free one, if there is any.
class RandomToastRoots {
public:
    explicit RandomToastRoots(std::vector<Engine::Ref<Engine::Transform>> roots) : allRoots(std::move(roots)) {}

    Engine::Transform& Show(const std::shared_ptr<ToastPool>& pool);  // where it shows
    void Close(const std::shared_ptr<ToastPool>& pool);

private:
    std::vector<Engine::Ref<Engine::Transform>> allRoots;
    std::set<std::shared_ptr<ToastPool>> showingPools;
};

}  // namespace Tambrel
