#include "services/scoring/LevelScore.h"

#include "engine/text/Format.h"
#include "framework/diagnostics/CustomDebug.h"

#include <algorithm>
#include <numeric>

namespace Tambrel::LevelScore {

namespace {

float Mean(const std::vector<float>& values) {
    return values.empty() ? 0 : std::accumulate(values.begin(), values.end(), 0.0f) / static_cast<float>(values.size());
}

float QualityOf(AimZone zone) {
    switch (zone) {
        case AimZone::Green: return 1;
        case AimZone::LightGreen1: return 0.9f;
        case AimZone::LightGreen2: return 0.8f;
        case AimZone::Yellow1: return 0.6f;
        case AimZone::Yellow2: return 0.4f;
        case AimZone::Yellow3: return 0.2f;
        default: return 0;
    }
}

// The part of a mortar shot's strength that is left.
float MortarAimZoneToDamage(AimZone zone) {
    switch (zone) {
        case AimZone::Green: return 1;
        case AimZone::LightGreen1: return 0.9f;
        case AimZone::LightGreen2: return 0.8f;
        case AimZone::Yellow1: return 0.7f;
        case AimZone::Yellow2: return 0.6f;
        default: return 0.5f;
    }
}

// How many targets fewer the shot reaches.
float TargetsLost(AimZone zone) {
    switch (zone) {
        case AimZone::LightGreen1: return 1;
        case AimZone::LightGreen2: return 2;
        case AimZone::Yellow1: return 3;
        case AimZone::Yellow2: return 6;
        case AimZone::Yellow3: return 9;
        default: return 0;
    }
}

}  // namespace

int OfAim(float grindProgress, float aimProgress) { return static_cast<int>(grindProgress * aimProgress * 10); }

float CurveProgress(AimZone zone) {
    switch (zone) {
        case AimZone::Green: return 1;
        case AimZone::LightGreen1: return 2 / 3.0f;
        case AimZone::LightGreen2: return 1 / 3.0f;
        default: return 0;
    }
}

int OfJudge(int score, int highestScore, float changeChance, float chance, float direction) {
    if (chance > changeChance || score == highestScore) return score;
    if (score == 0) return 1;
    return direction > 0.5f ? score + 1 : score - 1;
}

float OfLevel(const std::vector<float>& grindProgress, const std::vector<AimZone>& aims) {
    std::vector<float> qualities;
    for (const AimZone zone : aims) qualities.push_back(QualityOf(zone));
    return Mean(grindProgress) * Mean(qualities);
}

float OfMinigunLevel(int targetsToDestroy, int shots) {
    if (shots <= 0) return 1;
    const float progress = static_cast<float>(targetsToDestroy) * 1.5f / static_cast<float>(shots);
    CustomDebug::Log(Engine::Format("progress = {0}", progress));
    return std::clamp(progress, 0.5f, 1.0f);
}

int StarsFor(float levelProgress, int sumOfJudgesScores) {
    const int score = static_cast<int>(levelProgress * static_cast<float>(sumOfJudgesScores));
    return score > 20 ? 3 : score > 10 ? 2 : 1;
}

float DamageOf(float grindProgress, AimZone zone, int targetsCount, float multiplier) {
    // A bad aim at a short row breaks nothing.
    const float reached = 1 - TargetsLost(zone) / static_cast<float>(std::max(targetsCount, 1));
    return std::max(0.0f, grindProgress * multiplier * reached);
}

float MortarDamageOf(float grindProgress, AimZone zone) { return grindProgress * MortarAimZoneToDamage(zone); }

}  // namespace Tambrel::LevelScore
