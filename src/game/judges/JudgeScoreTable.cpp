#include "game/judges/JudgeScoreTable.h"

#include "engine/scene/Transform.h"
#include "engine/text/WorldLabel.h"

using namespace Engine;

namespace Tambrel {

void JudgeScoreTable::Describe(Describer<JudgeScoreTable>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(JudgeScoreTable, scoreText);
}
ENGINE_REGISTER(JudgeScoreTable);

void JudgeScoreTable::SetScore(int score) {
    if (scoreText) scoreText->text = std::to_string(score);
}

void JudgeScoreTable::SetHand(Transform& hand) { Pose().SetParent(&hand, Transform::Keep::Local); }

}  // namespace Tambrel
