#pragma once
#include "engine/maths/Random.h"
#include "engine/maths/Vector.h"

#include <optional>

namespace Tambrel {

// What a small child does with the phone while somebody tries to play: fits of taps, double taps and drags anywhere,
// and now and then the home button.
class WildFinger {
public:
    explicit WildFinger(unsigned seed) : chance(seed) {}

    struct Gesture {
        Engine::Vector2 from, to;  // pixels
        int taps = 1;
        int framesDown = 0;       // of each; 0: the game learns of press and release in the same frame
        int framesBetween = 0;    // two taps
        bool leavesGame = false;  // goes to the background and back while the finger is down
    };
    std::optional<Gesture> Decide();  // once a frame
    void NoticeNewScreen();

private:
    void BeginFit();
    Engine::Vector2 Anywhere();
    Engine::Vector2 ChoosePlace();

    Engine::Random chance;
    Engine::Vector2 lastPlace{0};
    int framesToRest = 0;
    int gesturesLeft = 0;  // of this fit
    float aim = 0;         // the share of them that go for a button
};

}  // namespace Tambrel
