#include "game/judges/Judge.h"

#include "engine/animation/Animator.h"
#include "engine/maths/Random.h"
#include "engine/resources/Template.h"
#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"
#include "game/assets/PlayAssets.h"
#include "game/judges/CharacterSlots.h"
#include "game/judges/JudgeItemChoice.h"
#include "game/judges/JudgeScoreTable.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/Paths.h"
#include "services/data/DataHub.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(Judge);

void Judge::Restart() {
    delayedReaction.Stop();
    DropItem();
    StandAbout();
}

// Each at another moment of the same clip.
void Judge::StandAbout() {
    Animator& animator = NeedBelow<Animator>(*this);
    animator.Rebind();
    animator.Advance(Random::Shared().Float(0, animator.ClipLength()));
}

void Judge::DropItem() {
    if (scoreTable) scoreTable->Owner().Destroy();
    scoreTable = nullptr;
}

void Judge::PlayDelayedReaction(const JudgeReaction& reaction, EnvironmentType newEnvironmentType) {
    delayedReaction.Stop();
    environmentType = newEnvironmentType;
    delayedReaction = StartRoutine(ReactLater(reaction));
}

Routine Judge::ReactLater(JudgeReaction reaction) {
    co_await WaitSeconds(reaction.Delay);
    PlayReaction(reaction);
}

void Judge::PlayReaction(const JudgeReaction& reaction) {
    score = reaction.Score;
    Animator& animator = NeedBelow<Animator>(*this);
    animator.SetTrigger("Reaction");
    animator.SetInteger("ReactionId", static_cast<int>(reaction.ReactionType));
    animator.SetInteger(NameOf(reaction.ReactionType) + "ReactionId", reaction.ReactionId);
}

void Judge::PlayShowScore(int newScore) {
    score = newScore;
    NeedBelow<Animator>(*this).SetTrigger("Score");
}

void Judge::ForceItem(ItemType type, std::optional<int> index) {
    forcedItemType = type;
    forcedItemIndex = index;
}

void Judge::Animator_ScoreStart() {
    DropItem();
    const JudgesData& data = DataHub::Judges();
    const JudgeItemType type = forcedItemIndex ? GetJudgeItem(data, forcedItemType, *forcedItemIndex)
                                               : ChooseJudgeItem(data, environmentType, Random::Shared());
    const auto item = ServicesHub::Instance().AssetServices().Judges().LoadJudgeItem(type);
    if (!item) RaiseForMissingTemplate(Paths::Judges::GetItem(type));
    scoreTable = Instantiate(item->Root(), &Pose()).Get<JudgeScoreTable>();
    if (!scoreTable) return;
    scoreTable->SetScore(score);
    scoreTable->SetHand(Need<CharacterSlots>(*this).Hand());
}

}  // namespace Tambrel
