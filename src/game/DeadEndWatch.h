#pragma once

namespace Tambrel {

class GameManager;

// Content with a fault can leave the player with nothing to touch, while the game waits for something that can't come
// any more. This tells when that has lasted longer than any show.
class DeadEndWatch {
public:
    bool IsReached(const GameManager& game);  // to be asked in every frame; true once

private:
    float sinceLook = 0;  // seconds
    int looksInVain = 0;
};

}  // namespace Tambrel
