#pragma once
#include "services/data/JudgesData.h"

namespace Engine {
class Random;
}

namespace Tambrel {

// What a judge holds up in this place. Now and then it is something silly, even where the chance for that is 0.
JudgeItemType ChooseJudgeItem(const JudgesData& data, EnvironmentType environment, Engine::Random& random);

// The item of a kind at this index; the last one when there are fewer.
JudgeItemType GetJudgeItem(const JudgesData& data, ItemType kind, int index);

}  // namespace Tambrel
