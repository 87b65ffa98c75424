#include "services/data/JudgesData.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void JudgeReactionData::Describe(Describer<JudgeReactionData>& type) {
    type.Field("Score", &JudgeReactionData::Score);
    type.Field("Reaction", &JudgeReactionData::Reaction);
    type.Field("JudgesCount", &JudgeReactionData::JudgesCount);
}

void JudgesCameraMotionData::Describe(Describer<JudgesCameraMotionData>& type) {
    type.Field("Time", &JudgesCameraMotionData::Time);
    type.Field("Ease", &JudgesCameraMotionData::Ease);
}

void JudgesCameraData::Describe(Describer<JudgesCameraData>& type) {
    type.Field("UpMotion", &JudgesCameraData::UpMotion);
    type.Field("FrontMotion", &JudgesCameraData::FrontMotion);
}

void JudgeData::Describe(Describer<JudgeData>& type) { type.Field("JudgeType", &JudgeData::JudgeType); }

void JudgeItemData::Describe(Describer<JudgeItemData>& type) {
    type.Field("ItemType", &JudgeItemData::ItemType);
    type.Field("JudgeItemType", &JudgeItemData::JudgeItemType);
}

void JudgesEnvironmentData::Describe(Describer<JudgesEnvironmentData>& type) {
    type.Field("EnvironmentType", &JudgesEnvironmentData::EnvironmentType);
    type.Field("JudgeTypes", &JudgesEnvironmentData::JudgeTypes);
    type.Field("JudgeItemTypes", &JudgesEnvironmentData::JudgeItemTypes);
    type.Field("SillyItemChance", &JudgesEnvironmentData::SillyItemChance);
}

void JudgesData::Describe(Describer<JudgesData>& type) {
    type.Base<DataAsset>();
    type.Field("JudgesCount", &JudgesData::JudgesCount);
    type.Field("UpDownGradeJudgeReactionChance", &JudgesData::UpDownGradeJudgeReactionChance);
    type.Field("Reactions", &JudgesData::Reactions);
    type.Field("ReactionIds", &JudgesData::ReactionIds);
    type.Field("MaxReactionDelay", &JudgesData::MaxReactionDelay);
    type.Field("Camera", &JudgesData::Camera);
    type.Field("ReactionBeforeCameraMotionEnd", &JudgesData::ReactionBeforeCameraMotionEnd);
    type.Field("AnimationController", &JudgesData::AnimationController);
    type.Field("Judges", &JudgesData::Judges);
    type.Field("Items", &JudgesData::Items);
    type.Field("Environments", &JudgesData::Environments);
}
ENGINE_REGISTER(JudgesData);

const JudgesEnvironmentData& JudgesData::GetEnvironment(EnvironmentType type) const {
    const auto find = [&](EnvironmentType wanted) {
        return std::ranges::find(Environments, wanted, &JudgesEnvironmentData::EnvironmentType);
    };
    auto found = find(type);
    if (found == Environments.end()) found = find(EnvironmentType::None);
    if (found == Environments.end()) throw InvalidOperation("The judges have no environment called None.");
    return *found;
}

const JudgeReactionData& JudgesData::GetReaction(int score) const {
    if (Reactions.empty()) throw InvalidOperation("The judges have no reactions.");
    const auto found = std::ranges::find(Reactions, score, &JudgeReactionData::Score);
    return found == Reactions.end() ? Reactions.back() : *found;
}

}  // namespace Tambrel
