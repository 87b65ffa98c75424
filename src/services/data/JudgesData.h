#pragma once
#include "engine/resources/Asset.h"
#include "engine/tweens/Ease.h"
#include "services/levels/LevelInfo.h"

namespace Engine {
class AnimatorController;
}

namespace Tambrel {

ENGINE_ENUM(JudgeType, int, None = 0, Bee = 1, Elf = 2, Engineer = 3, Girlcap = 4, Feather = 5, Jester = 6, King = 7,
            Magician = 8, Rabbit = 9, Santa = 10, Viking = 11, Witch = 12, Cook_00 = 13, Cook_01 = 14, Cook_02 = 15,
            Pirate_00 = 16, Pirate_01 = 17, Pirate_02 = 18, Pirate_03 = 19)

// What a judge holds up to show the score.
ENGINE_ENUM(JudgeItemType, int, None = 0, ScoreTable = 1, Chicken = 2, Fish = 3, ToiletPaper = 4, KitchenPan = 5,
            KitchenSticks = 6, PiratesBottle = 7, PiratesHook = 8, PiratesParrot = 9, PiratesSword = 10)

ENGINE_ENUM(ItemType, int, None = 0, Regular = 1, Silly = 2)

ENGINE_ENUM(JudgeReactionType, int, Positive = 0, Neutral = 1, Negative = 2)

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
