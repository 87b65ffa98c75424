#pragma once

namespace Engine {

// While one lives, something foreign lies over the game, such as a full-screen ad. From the next frame on the game's
// time stands still whatever its scale, and only canvases hear of fingers: the covering one keeps them from the rest.
// The game is not in the background for it, and real time goes on.
class Cover {
public:
    Cover() { ++count; }
    ~Cover() { --count; }
    Cover(const Cover&) = delete;
    Cover& operator=(const Cover&) = delete;

    static bool IsUp() { return count > 0; }

private:
    static inline int count = 0;
};

}  // namespace Engine
