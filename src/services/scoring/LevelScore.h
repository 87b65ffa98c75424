#pragma once
#include "engine/describe/Enumeration.h"

#include <vector>

namespace Tambrel {

// How good an aim was, the best first.
ENGINE_ENUM(AimZone, int, None = 0, Green = 1, LightGreen1 = 2, LightGreen2 = 3, Yellow1 = 4, Yellow2 = 5, Yellow3 = 6,
            Last = Yellow3)

}  // namespace Tambrel

// The rules by which a level is scored and a shot does damage. Progress runs from 0 to 1.
namespace Tambrel::LevelScore {

// How well a toy was ground and shot, from 0 to 10.
int OfAim(float grindProgress, float aimProgress);

// The worth of an aim on levels where the player picks a curve.
float CurveProgress(AimZone zone);

// What one judge makes of a score. `chance` and `direction` are random numbers from 0 to 1.
int OfJudge(int score, int highestScore, float changeChance, float chance, float direction);

// How well a whole level went: the grinding, the aims and, on minigun levels, how few shots it took.
float OfLevel(const std::vector<float>& grindProgress, const std::vector<AimZone>& aims);
float OfMinigunLevel(int targetsToDestroy, int shots);

int StarsFor(float levelProgress, int sumOfJudgesScores);  // 1 to 3; a lost level gives none

// How much a shot can break: a whole target is 1.
float DamageOf(float grindProgress, AimZone zone, int targetsCount, float multiplier);
float MortarDamageOf(float grindProgress, AimZone zone);

}  // namespace Tambrel::LevelScore
