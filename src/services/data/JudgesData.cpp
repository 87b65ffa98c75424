/*
 * Describes the jury's settings and picks the entry that fits a place or a score. Both lookups
 * search a list in order, take the first match and have a fallback, so the lists needn't cover
 * every case. They return references into those lists, which hold only while the lists stay
 * unchanged.
 */
#include "services/data/JudgesData.h"

#include "engine/animation/AnimatorController.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void JudgeReactionData::Describe(Describer<JudgeReactionData>& type) {
    ENGINE_FIELDS(JudgeReactionData, Score, Reaction, JudgesCount);
}

void JudgesCameraMotionData::Describe(Describer<JudgesCameraMotionData>& type) {
    ENGINE_FIELDS(JudgesCameraMotionData, Time, Ease);
}

void JudgesCameraData::Describe(Describer<JudgesCameraData>& type) {
    ENGINE_FIELDS(JudgesCameraData, UpMotion, FrontMotion);
}

void JudgeData::Describe(Describer<JudgeData>& type) { ENGINE_FIELDS(JudgeData, JudgeType); }

void JudgeItemData::Describe(Describer<JudgeItemData>& type) { ENGINE_FIELDS(JudgeItemData, ItemType, JudgeItemType); }

void JudgesEnvironmentData::Describe(Describer<JudgesEnvironmentData>& type) {
    ENGINE_FIELDS(JudgesEnvironmentData, EnvironmentType, JudgeTypes, JudgeItemTypes, SillyItemChance);
}

void JudgesData::Describe(Describer<JudgesData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(JudgesData, JudgesCount, UpDownGradeJudgeReactionChance, Reactions, ReactionIds, MaxReactionDelay,
                  Camera, ReactionBeforeCameraMotionEnd, AnimationController, Judges, Items, Environments);
}
ENGINE_REGISTER(JudgesData);

const JudgesEnvironmentData& JudgesData::GetEnvironment(EnvironmentType type) const {
    const auto find = [&](EnvironmentType wanted) {
        return std::ranges::find(Environments, wanted, &JudgesEnvironmentData::EnvironmentType);
    };
    // The place's own entry goes first, and None is tried only when there isn't one. The error
    // comes when both are missing, so a list with a None entry serves every type.
    auto found = find(type);
    if (found == Environments.end()) found = find(EnvironmentType::None);
    if (found == Environments.end()) throw InvalidOperation("The judges have no environment called None.");
    return *found;
}

const JudgeReactionData& JudgesData::GetReaction(int score) const {
    // The fallback below takes back(), which an empty vector doesn't have.
    if (Reactions.empty()) throw InvalidOperation("The judges have no reactions.");
    const auto found = std::ranges::find(Reactions, score, &JudgeReactionData::Score);
    // The score must match exactly. With entries for 0 to 3, a score of 5 gets the entry for 3,
    // and so does -1, because whatever has no match takes the last in the list. The order of
    // Reactions therefore matters.
    return found == Reactions.end() ? Reactions.back() : *found;
}

}  // namespace Tambrel
