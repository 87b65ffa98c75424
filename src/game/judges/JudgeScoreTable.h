#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class WorldLabel;
}

namespace Tambrel {

// What a judge holds up. On the root of every such item's template; its origin is where the hand grips it.
class JudgeScoreTable final : public Engine::Component {
public:
    static void Describe(Engine::Describer<JudgeScoreTable>& type);

    void SetScore(int score);
    void SetHand(Engine::Transform& hand);  // it lies there as its template says

private:
    Engine::Ref<Engine::WorldLabel> scoreText;  // silly things have none
};

}  // namespace Tambrel
