#include "services/scoring/LevelScore.h"

#include <gtest/gtest.h>

using namespace Tambrel;

TEST(LevelScore, AnAimIsWorthAsMuchAsTheToyIsReady) {
    EXPECT_EQ(LevelScore::OfAim(1, 1), 10);
    EXPECT_EQ(LevelScore::OfAim(0.5f, 0.7f), 3);
    EXPECT_EQ(LevelScore::OfAim(1, LevelScore::CurveProgress(AimZone::LightGreen1)), 6);
    EXPECT_EQ(LevelScore::OfAim(1, LevelScore::CurveProgress(AimZone::Yellow3)), 0);
}

TEST(LevelScore, JudgesDifferByOnePointAtMost) {
    struct Case {
        const char* name;
        int score;
        float chance, direction;
        int given;
    };
    const Case cases[] = {
        {"agrees", 5, 0.9f, 1, 5},    {"is kinder", 5, 0.1f, 0.9f, 6},         {"is stricter", 5, 0.1f, 0.2f, 4},
        {"pities", 0, 0.1f, 0.2f, 1}, {"can't go higher", 10, 0.1f, 0.9f, 10},
    };
    for (const Case& c : cases) {
        EXPECT_EQ(LevelScore::OfJudge(c.score, 10, 0.33f, c.chance, c.direction), c.given) << c.name;
    }
}

TEST(LevelScore, StarsForALevel) {
    struct Case {
        const char* name;
        float progress;
        int judges, stars;
    };
    const Case cases[] = {
        {"perfect", 1, 30, 3},  {"just three", 1, 21, 3}, {"just two", 1, 20, 2},
        {"just one", 1, 10, 1}, {"nothing", 0, 30, 1},
    };
    for (const Case& c : cases) EXPECT_EQ(LevelScore::StarsFor(c.progress, c.judges), c.stars) << c.name;

    EXPECT_FLOAT_EQ(LevelScore::OfLevel({0.8f, 0.4f}, {AimZone::Green, AimZone::Yellow1}), 0.6f * 0.8f);
    EXPECT_FLOAT_EQ(LevelScore::OfMinigunLevel(3, 6), 0.75f);
    EXPECT_FLOAT_EQ(LevelScore::OfMinigunLevel(3, 100), 0.5f);
    EXPECT_FLOAT_EQ(LevelScore::OfMinigunLevel(3, 3), 1);
}

TEST(LevelScore, AShotBreaksLessWhenItIsAimedBadly) {
    struct Case {
        const char* name;
        AimZone zone;
        int targets;
        float damage;
    };
    const Case cases[] = {
        {"well aimed", AimZone::Green, 8, 1},
        {"badly aimed", AimZone::Yellow2, 8, 0.25f},
        {"badly aimed at a short row: it must not heal", AimZone::Yellow3, 3, 0},
    };
    for (const Case& c : cases) EXPECT_FLOAT_EQ(LevelScore::DamageOf(1, c.zone, c.targets, 1), c.damage) << c.name;
    EXPECT_FLOAT_EQ(LevelScore::MortarDamageOf(0.8f, AimZone::Yellow1), 0.56f);
}
