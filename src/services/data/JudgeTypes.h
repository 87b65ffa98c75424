/*
 * Names the judges, the things they hold up and their reactions as int enumerations. In the first
 * three, zero means None, but a JudgeReactionType of zero is Positive, so zero can't stand for a
 * missing reaction there.
 */
#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// Each number is written out, so a name added in the middle doesn't shift the others.
ENGINE_ENUM(JudgeType, int, None = 0, Bee = 1, Elf = 2, Engineer = 3, Girlcap = 4, Feather = 5, Jester = 6, King = 7,
            Magician = 8, Rabbit = 9, Santa = 10, Viking = 11, Witch = 12, Cook_00 = 13, Cook_01 = 14, Cook_02 = 15,
            Pirate_00 = 16, Pirate_01 = 17, Pirate_02 = 18, Pirate_03 = 19)

// What a judge holds up to show the score.
ENGINE_ENUM(JudgeItemType, int, None = 0, ScoreTable = 1, Chicken = 2, Fish = 3, ToiletPaper = 4, KitchenPan = 5,
            KitchenSticks = 6, PiratesBottle = 7, PiratesHook = 8, PiratesParrot = 9, PiratesSword = 10)

ENGINE_ENUM(ItemType, int, None = 0, Regular = 1, Silly = 2)

ENGINE_ENUM(JudgeReactionType, int, Positive = 0, Neutral = 1, Negative = 2)

}  // namespace Tambrel
