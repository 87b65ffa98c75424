#pragma once
#include "engine/animation/AnimatorController.h"
#include "engine/tweens/Ease.h"
#include "services/data/JudgeTypes.h"
#include "services/levels/EnvironmentType.h"

namespace Tambrel {

// How many judges show what they feel about a score, and what that is.
struct JudgeReactionData {
    static void Describe(Engine::Describer<JudgeReactionData>& type);
    int Score = 0;
    JudgeReactionType Reaction = JudgeReactionType::Neutral;
    int JudgesCount = 0;
};

struct JudgesCameraMotionData {
    static void Describe(Engine::Describer<JudgesCameraMotionData>& type);
    float Time = 20;  // seconds
    Engine::Ease Ease = Engine::Ease::Linear;
};

struct JudgesCameraData {
    static void Describe(Engine::Describer<JudgesCameraData>& type);
    JudgesCameraMotionData UpMotion;
    JudgesCameraMotionData FrontMotion;
};

struct JudgeData {
    static void Describe(Engine::Describer<JudgeData>& type);
    Tambrel::JudgeType JudgeType = Tambrel::JudgeType::None;
};

struct JudgeItemData {
    static void Describe(Engine::Describer<JudgeItemData>& type);
    Tambrel::ItemType ItemType = Tambrel::ItemType::None;
    Tambrel::JudgeItemType JudgeItemType = Tambrel::JudgeItemType::None;
};

// Who sits in the jury of a place, and what they may hold up. `None` serves all places without an entry of their own.
struct JudgesEnvironmentData {
    static void Describe(Engine::Describer<JudgesEnvironmentData>& type);
    Tambrel::EnvironmentType EnvironmentType = Tambrel::EnvironmentType::None;
    std::vector<JudgeType> JudgeTypes;
    std::vector<JudgeItemType> JudgeItemTypes;
    float SillyItemChance = 1;  // 0 to 1
};

class JudgesData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<JudgesData>& type);

    int JudgesCount = 3;                           // in each level
    float UpDownGradeJudgeReactionChance = 0.33f;  // that a judge gives one point more or less
    std::vector<JudgeReactionData> Reactions;      // one for each score from 0 up
    std::vector<int> ReactionIds;
    float MaxReactionDelay = 1;  // seconds
    JudgesCameraData Camera;
    float ReactionBeforeCameraMotionEnd = 1;  // seconds

    std::shared_ptr<Engine::AnimatorController> AnimationController;  // of every judge
    std::vector<JudgeData> Judges;
    std::vector<JudgeItemData> Items;
    std::vector<JudgesEnvironmentData> Environments;

    const JudgesEnvironmentData& GetEnvironment(EnvironmentType type) const;
    const JudgeReactionData& GetReaction(int score) const;  // the last one for scores above it
};

}  // namespace Tambrel
