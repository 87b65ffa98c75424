/*
 * Seats a random choice of judges at the level's anchors and shares out the scores of each round
 * among them. OnStart fills the list of judges, which React and Restart then use when JudgeEvents
 * calls them. In React some judges play a full reaction after a random delay and the others just
 * show their score, so that each score goes to one judge.
 */
#include "game/flow/judges/JudgesReactionController.h"

#include "engine/animation/Animator.h"
#include "engine/maths/Random.h"
#include "engine/resources/Template.h"
#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/Format.h"
#include "framework/RandomPicks.h"
#include "game/flow/judges/Judge.h"
#include "game/flow/judges/JudgeEvents.h"
#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/CopyOfTemplate.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/assets/Paths.h"
#include "game/services/assets/PlayAssets.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/JudgesData.h"
#include "game/services/data/levels/LevelDataInterfaces.h"
#include "game/services/overrides/IUaService.h"
#include "ui/kit/park/JudgeAnimationEventSilencer.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(JudgesReactionController);

void JudgesReactionController::OnEnable() {
    JudgeEvents& events = JudgeEvents::Instance();
    subscriptions.Add(events.JudgesReactionStarted, {this, &JudgesReactionController::React});
    subscriptions.Add(events.OnRestart, {this, &JudgesReactionController::Restart});
}

void JudgesReactionController::OnStart() {
    const JudgesData& data = DataHub::Judges();
    environmentType = Need<LevelController>(*this).LevelData().CommonLevelData().environmentType;

    const auto& seats = Need<LevelAnchors>(*this).JudgeAnchors();
    // Too few anchors is an error, while too few candidates is not: the loop below then stops
    // early and leaves seats empty.
    if (static_cast<int>(seats.size()) < data.JudgesCount) {
        throw InvalidOperation(
            Format("Judges count {0} can`t be more than anchors count {1}", data.JudgesCount, seats.size()));
    }
    // This is a copy, so shuffling does not reorder the shared data. Taking it from the front uses
    // no entry twice.
    std::vector<JudgeType> candidates = data.GetEnvironment(environmentType).JudgeTypes;
    Shuffle(candidates);
    for (size_t seat = 0; seat < std::min(static_cast<size_t>(data.JudgesCount), candidates.size()); ++seat) {
        const auto character = ServicesHub::Instance().AssetServices().Judges().LoadJudge(candidates[seat]);
        if (!character) RaiseForMissingTemplate(Paths::Judges::GetCharacter(candidates[seat]));
        SceneObject& copy = Instantiate(character->Root(), seats[seat].Get());
        copy.Pose().ResetLocal();
        Animator& animator = NeedBelow<Animator>(copy);
        animator.Owner().Add<Kit::JudgeAnimationEventSilencer>();
        animator.SetController(data.AnimationController);
        judges.emplace_back(&copy.Add<Judge>());
    }
}

void JudgesReactionController::OnDestroy() {
    for (const Ref<Judge>& judge : judges) {
        // The judges hang below the anchors and may have been destroyed before this controller,
        // which leaves an empty reference here.
        if (judge) judge->Owner().Destroy();
    }
}

void JudgesReactionController::Restart() {
    for (const Ref<Judge>& judge : judges) judge->Restart();
}

void JudgesReactionController::React(int baseScore, const std::vector<int>& scores) {
    const JudgesData& data = DataHub::Judges();
    std::vector<Ref<Judge>> available = judges;
    // Judges without a score take no part, and scores without a judge are dropped. This keeps the
    // indices into scores valid below.
    available.resize(std::min(judges.size(), scores.size()));
    ForceJudgeItemTypesIfNeeded(available);

    std::vector<int> reactionIds = data.ReactionIds;
    Shuffle(reactionIds);
    // The base score decides how many judges react, within the judges and reaction ids at hand.
    // With 5 judges, 5 scores, 6 ids and a count of 2, two judges take scores 0 and 1, and the
    // other three show scores 2 to 4.
    const size_t reacting =
        std::min({static_cast<size_t>(data.GetReaction(baseScore).JudgesCount), available.size(), reactionIds.size()});
    for (size_t i = 0; i < reacting; ++i) {
        const Ref<Judge> judge = RandomObject(available);
        // Whoever has been picked leaves the list, so no judge reacts twice and the rest remain
        // for the loop below.
        std::erase(available, judge);
        judge->PlayDelayedReaction({scores[i], data.GetReaction(scores[i]).Reaction, reactionIds[i],
                                    Random::Shared().Float(0, data.MaxReactionDelay)},
                                   environmentType);
    }
    for (size_t i = 0; i < available.size(); ++i) available[i]->PlayShowScore(scores[reacting + i]);
}

// A developer wants to see a silly item.
void JudgesReactionController::ForceJudgeItemTypesIfNeeded(const std::vector<Ref<Judge>>& available) const {
    const std::optional<int> sillyItem = ServicesHub::Instance().UaService().Judges().TryGetSillyItemId();
    if (!sillyItem || available.empty()) return;
    // All are reset first, so that exactly one of them ends up with the silly item.
    for (const Ref<Judge>& judge : available) judge->ForceItem(ItemType::Regular, std::nullopt);
    RandomObject(available)->ForceItem(ItemType::Silly, sillyItem);
}

}  // namespace Tambrel
