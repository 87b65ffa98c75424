#include "ui/screens/announcer/Toasts.h"

#include "engine/maths/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"
#include "framework/RandomPicks.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"
#include "ui/screens/announcer/Phrases.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void Toast::Describe(Describer<Toast>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Toast, labels, bubble);
}
ENGINE_REGISTER(Toast);

void Toast::OnWake() { Pose().SetLocalScale(Vector3(0)); }

void Toast::SetText(const std::string& text) {
    for (const Ref<Label>& label : labels) label->SetText(text);
    bubble->SetActive(!text.empty());
}

Sequence Toast::Show() { return AppearSequence(Pose()).Append(Tweens::For(*this).ScaleTo(0, 0.3f)).Tagged(this); }

Sequence Toast::AppearSequence(Transform& target) {
    target.SetLocalScale(Vector3(0));
    return Tweens::Sequence().Append(Tweens::For(target).ScaleTo(1, 0.2f).Eased(Ease::OutBack)).AppendInterval(1);
}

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

Transform& RandomToastRoots::Show(const std::shared_ptr<ToastPool>& pool) {
    std::vector<Ref<Transform>> emptyRoots = allRoots;
    std::erase_if(emptyRoots, [&](const Ref<Transform>& root) {
        return std::ranges::any_of(showingPools, [&](const auto& showing) { return showing->IsShowing(*root); });
    });
    Transform& root = *RandomObject(emptyRoots.empty() ? allRoots : emptyRoots);
    pool->Show(root);
    showingPools.insert(pool);
    return root;
}

void RandomToastRoots::Close(const std::shared_ptr<ToastPool>& pool) {
    pool->DisposeShowingToasts();
    showingPools.erase(pool);
}

}  // namespace Tambrel
