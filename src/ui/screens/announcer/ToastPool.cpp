#include "ui/screens/announcer/ToastPool.h"

#include "engine/maths/Random.h"
#include "engine/scene/SceneObject.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"
#include "ui/screens/announcer/Phrases.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

const Dictionary<ToastType, std::vector<std::string>>& ToastPoolFactory::AllPhrases() {
    using namespace Phrases;
    static const Dictionary<ToastType, std::vector<std::string>> all = {
        {ToastType::None, {None}},
        {ToastType::Smile, {Wow, Excellent, Great, Hooray, Amazing}},
        {ToastType::Joy, {GreatStuff, WellDone, Brilliant, Awesome, Yahoo}},
        {ToastType::Fail, {Oops, Darn, Nonsense, Failed}},
        {ToastType::Anger, {OhNo, Bad, Damn, Nonsense, Oops}},
        {ToastType::ShootPositive, {GreatShot, Sniper, PerfectHit}},
        {ToastType::ShootNeutral, {GoodAim, NiceShot}},
        {ToastType::ShootNegative, {Missed, TryToAim}},
        {ToastType::GrindIncorrectNegative, {DontCrossTheLine}},
    };
    return all;
}

std::unique_ptr<ToastPool> ToastPoolFactory::Create(ToastType type) {
    const auto* phrases = AllPhrases().Find(type);
    return phrases ? std::make_unique<ToastPool>(*phrases) : nullptr;
}

const std::string& ToastPool::NextPhrase() {
    const int count = static_cast<int>(phrasesPool.size());
    if (latestShowedIndex < 0 || count == 1) {
        latestShowedIndex = Random::Shared().Int(0, count);
    } else {
        latestShowedIndex = (latestShowedIndex + Random::Shared().Int(1, count)) % count;
    }
    return phrasesPool[static_cast<size_t>(latestShowedIndex)];
}

void ToastPool::Show(Transform& parent) {
    if (phrasesPool.empty()) return;
    std::erase_if(showingToasts, [&](const Ref<Toast>& shown) {
        if (shown && shown->Pose().Parent() != &parent) return false;
        if (shown) shown->Owner().DestroyNow();
        return true;
    });
    auto& toast = CopyOfTemplate<Toast>(Paths::Toasts::Game, &parent);
    showingToasts.emplace_back(&toast);
    toast.SetText(NextPhrase());
    toast.Show().AppendCallback([&toast] { toast.Owner().Destroy(); });
}

bool ToastPool::IsShowing(const Transform& parent) const {
    return std::ranges::any_of(showingToasts, [&](const Ref<Toast>& toast) {
        return toast && !toast->Owner().IsGoing() && toast->Pose().Parent() == &parent;
    });
}

void ToastPool::DisposeShowingToasts() {
    for (const Ref<Toast>& toast : std::exchange(showingToasts, {})) {
        if (toast) toast->Owner().DestroyNow();
    }
}

}  // namespace Tambrel
