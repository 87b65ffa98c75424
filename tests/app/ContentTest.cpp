#include "engine/loop/Runtime.h"
#include "engine/resources/ContentCheck.h"

#include <gtest/gtest.h>

using namespace Engine;

TEST(Content, HasNoFaults) {
    Runtime runtime;
    for (const ContentProblem& problem : ContentCheck::Run()) ADD_FAILURE() << problem.ToText();
}
