/*
 * Ties the flow's menu, gallery and results to the sample's levels, collection and player
 * statistics. Join adds the lose and bonus states, then gives settings to states that the built
 * flow must already have. Whatever changes during play is read in callbacks and event handlers,
 * not at Join. The current level number picks the entry in the level list, and that entry decides
 * both whether the bonus state is open and which rewards Result prepares as gameplay is left.
 */
#include "samples/kit/KitMenus.h"

#include "framework/state/IStatisticsManager.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/flow/FlowKitBuilder.h"
#include "kit_templates/menu/MainMenuSettings.h"
#include "kit_templates/menu/ProgressMap.h"
#include "kit_templates/results/ResultUnlockSettings.h"
#include "samples/kit/KitCollection.h"
#include "samples/kit/KitScreens.h"

using namespace Engine;

namespace Tambrel {
namespace {

// A bonus level's stars come first, and unlock something for the gallery.
struct BonusResultSettings final : Kit::ResultUnlockSettings {
    bool FirstShowStarsReward() const override { return true; }
    Kit::StarsRewardType StarsRewardType() const override { return Kit::StarsRewardType::Content; }
};

std::shared_ptr<Kit::ResultUnlockSettings> StarsForTheCollection(std::shared_ptr<KitCollection> collection,
                                                                 const KitCollection::Item& item) {
    const auto result = std::make_shared<BonusResultSettings>();
    // The reward equals the whole count for the shape, 3 of 3, so a single bonus win covers it.
    result->starsReward = result->currentShapeStarsCount = 3;
    result->rewardImageSettings = {item.picture, item.picture};
    // Holds a copy of the pictures. Capturing result instead would make it own itself through its
    // own callback, and it would never be freed.
    result->nextRewardImageSettings = [shown = result->rewardImageSettings] { return shown; };
    // The item is stored as opened only once the reward is complete. Both captures are copies,
    // since the caller's item is gone by then.
    result->onRewardComplete = [collection, item] { collection->Open(item.tab, item.index); };
    return result;
}

std::shared_ptr<Kit::ResultUnlockSettings> StarsForTheBuilder() {
    const auto result = std::make_shared<Kit::ResultUnlockSettings>();
    result->starsReward = 2;
    // A snapshot of the balance, which is why these settings are made anew after each level.
    result->currentStarsCount = Services::StatisticsManager()->CurrentStarsCount();
    // The screen asks the builder for the price too, but only after it has decided whether to offer more stars.
    result->currentShapeStarsCount =
        Kit::Builder::BuilderService::RequiredService().UnlockService().GetNextUnlockPrice();
    // Adds to the balance of that moment, not to the snapshot above, so stars spent or won in
    // between are kept.
    result->onGetStars = [](int count) {
        IStatisticsManager& player = *Services::StatisticsManager();
        player.SetCurrentStarsCount(player.CurrentStarsCount() + count);
    };
    return result;
}

}  // namespace

void KitMenus::Describe(Describer<KitMenus>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(KitMenus, levels, collection, levelCoins, videoMultiplier, galleryVideoReward);
}
ENGINE_REGISTER(KitMenus);

void KitMenus::Join(Kit::ISequencer& flow) {
    AddOwnStates(flow);
    JoinMenu(flow);
    JoinGallery(flow);
    // While the level is still the one that is played.
    subscriptions.Add(flow.GetState(Kit::State::Gameplay)->OnExitEvent(),
                      [this, win = flow.GetState(Kit::State::Win)] { win->SetSettings(Result()); });
}

void KitMenus::AddOwnStates(Kit::ISequencer& flow) {
    Kit::ISequencerState& gameplay = *flow.GetState(Kit::State::Gameplay);
    auto& lose = flow.CreateState("lose", Kit::UiScreenType::ResultLose).GoesTo(gameplay);
    // A won bonus level passes through this screen and then Win. The level number rises on
    // entering Win, so here it is still that of the level just played.
    auto& bonus = flow.CreateState("bonus", Kit::UiScreenType::ResultWin).GoesTo(*flow.GetState(Kit::State::Win));
    // The condition is a callback, so it judges the level current when the flow asks, not the one
    // at Join.
    gameplay.GoesTo(bonus, Kit::TransitionPriority::High, {[this] { return IsBonusLevel(); }})
        .GoesTo(lose, KitIngameScreen::ToLose)
        .GoesTo(*flow.GetState(Kit::State::Main), KitIngameScreen::ToMain);
}

void KitMenus::JoinMenu(Kit::ISequencer& flow) {
    // The flow's own settings stay, since their buttons drive it.
    Kit::ISequencerState& state = *flow.GetState(Kit::State::Main);
    // The cast to a reference throws if the main state holds settings of another type, so the flow
    // must have been built with its menu first.
    auto& menu = dynamic_cast<Kit::MainMenuSettings&>(*state.Settings());
    menu.isBonusLevel = [this] { return IsBonusLevel(); };
    menu.progressMapDelegate = levels;
    // Refreshed at each entry, because wins between visits raise the level number.
    subscriptions.Add(state.OnEnterEvent(), [this] { levels->CurrentLevelIndexData = LevelIndex(); });
}

void KitMenus::JoinGallery(Kit::ISequencer& flow) {
    const auto gallery = std::make_shared<Kit::GallerySettings>();
    gallery->reward = galleryVideoReward;
    gallery->scrollDirection = Kit::GalleryScrollDirection::Horizontal;
    gallery->onItemOpened = [this](int tab, int index, const std::any&) { collection->Open(tab, index); };
    gallery->onItemSelected = [this](int tab, int index, const std::any&) { collection->Select(tab, index); };

    Kit::ISequencerState& state = *flow.GetState(Kit::State::Collection);
    state.SetSettings(gallery);
    // Tabs returns a snapshot, so it is taken again at each entry; otherwise items opened by bonus
    // levels would not show.
    subscriptions.Add(state.OnEnterEvent(), [this, gallery] { gallery->data = collection->Tabs(); });
}

std::shared_ptr<Kit::IScreenSettings> KitMenus::Result() const {
    // Without a closed item left to give, a bonus level pays builder stars like any other.
    const auto item = IsBonusLevel() ? collection->FirstClosedItem() : std::nullopt;
    const auto result = item ? StarsForTheCollection(collection, *item) : StarsForTheBuilder();
    result->coinsReward = levelCoins;
    result->coinsRewardMultiplier = videoMultiplier;
    return result;
}

int KitMenus::LevelIndex() const {
    // Level numbers start at 1 and the list at 0, and the list repeats: with 5 levels, level 5
    // gives 4 and level 6 gives 0 again. The max keeps number 0 from becoming a negative index.
    // The list must not be empty, as its size is the divisor.
    return std::max(Services::StatisticsManager()->CurrentLevelNumber() - 1, 0) %
           static_cast<int>(levels->Levels().size());
}

bool KitMenus::IsBonusLevel() const { return levels->Levels()[LevelIndex()] != 0; }

}  // namespace Tambrel
