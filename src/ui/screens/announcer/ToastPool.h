#pragma once
#include "engine/core/Dictionary.h"
#include "ui/screens/announcer/Toast.h"
#include "ui/screens/announcer/ToastType.h"

#include <memory>

namespace Tambrel {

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

}  // namespace Tambrel
