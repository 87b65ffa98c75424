#pragma once
#include "engine/loop/Routine.h"
#include "engine/scene/Component.h"
#include "services/data/JudgeTypes.h"
#include "services/levels/EnvironmentType.h"

#include <optional>

namespace Tambrel {

class JudgeScoreTable;

struct JudgeReaction {
    int Score;  // shown afterwards
    JudgeReactionType ReactionType;
    int ReactionId;  // which of the animations of that type
    float Delay;     // seconds
};

// A judge: reacts to the shot and holds up a score, or something silly instead.
class Judge final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Judge>& type) { type.Base<Component>(); }

    void Restart();  // empty hands, and as if nothing had been shown yet
    void PlayDelayedReaction(const JudgeReaction& reaction, EnvironmentType newEnvironmentType);
    void PlayReaction(const JudgeReaction& reaction);
    void PlayShowScore(int newScore);

    // Which item of its kind it holds up from now on; without an index, whatever suits the place.
    void ForceItem(ItemType type, std::optional<int> index);

    void Animator_ScoreStart();  // its hand is where the score belongs
    void Animator_ScoreEnd() {}  // it keeps the item until it is restarted

private:
    void OnWake() override { StandAbout(); }
    void StandAbout();
    Engine::Routine ReactLater(JudgeReaction reaction);
    void DropItem();

    Engine::RoutineHandle delayedReaction;
    Engine::Ref<JudgeScoreTable> scoreTable;
    int score = 0;
    EnvironmentType environmentType = EnvironmentType::None;
    ItemType forcedItemType = ItemType::None;
    std::optional<int> forcedItemIndex;
};

}  // namespace Tambrel
