#include "game/judges/Judge.h"

#include "engine/animation/Animator.h"
#include "engine/animation/AnimatorStateHook.h"
#include "engine/maths/Random.h"
#include "engine/resources/Template.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/WorldLabel.h"
#include "game/assets/PlayAssets.h"
#include "game/judges/JudgeItemChoice.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/Paths.h"
#include "services/data/DataHub.h"

using namespace Engine;

namespace Tambrel {

void CharacterSlots::Describe(Describer<CharacterSlots>& type) {
    type.Base<Component>();
    type.Field("Hand", &CharacterSlots::hand);
}
ENGINE_REGISTER(CharacterSlots);

void JudgeScoreTable::Describe(Describer<JudgeScoreTable>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(JudgeScoreTable, scoreText);
}
ENGINE_REGISTER(JudgeScoreTable);

void JudgeScoreTable::SetScore(int score) {
    if (scoreText) scoreText->text = std::to_string(score);
}

void JudgeScoreTable::SetHand(Transform& hand) { Pose().SetParent(&hand, Transform::Keep::Local); }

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

// Marks the state in which a judge holds its score up.
class JudgeScoreAnimationState final : public AnimatorStateHook {
public:
    static void Describe(Describer<JudgeScoreAnimationState>& type) { type.Base<AnimatorStateHook>(); }

    void OnEnter(Animator& animator) override;
    void OnLeave(Animator& animator) override;
};
ENGINE_REGISTER(JudgeScoreAnimationState);

void JudgeScoreAnimationState::OnEnter(Animator& animator) {
    if (auto* judge = animator.GetAbove<Judge>()) judge->Animator_ScoreStart();
}

void JudgeScoreAnimationState::OnLeave(Animator& animator) {
    if (auto* judge = animator.GetAbove<Judge>()) judge->Animator_ScoreEnd();
}

}  // namespace Tambrel
