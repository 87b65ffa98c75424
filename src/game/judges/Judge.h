#pragma once
#include "engine/loop/Routine.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"
#include "services/data/JudgesData.h"
#include "services/levels/LevelInfo.h"

#include <optional>

namespace Engine {
class WorldLabel;
}

namespace Tambrel {

// Where a character holds things. On the root of its template.
class CharacterSlots final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CharacterSlots>& type);

    Engine::Transform& Hand() const { return *hand; }

private:
    Engine::Ref<Engine::Transform> hand;
};

// What a judge holds up. On the root of every such item's template; its origin is where the hand grips it.
class JudgeScoreTable final : public Engine::Component {
public:
    static void Describe(Engine::Describer<JudgeScoreTable>& type);

    void SetScore(int score);
    void SetHand(Engine::Transform& hand);  // it lies there as its template says

private:
    Engine::Ref<Engine::WorldLabel> scoreText;  // silly things have none
};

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
