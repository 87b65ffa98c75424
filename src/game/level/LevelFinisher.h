#pragma once

namespace Tambrel {

class IGameEventService;

// Ends a level: leaves the player a moment to look, then leads to the result. A level that is left before takes its end
// with it.
class LevelFinisher {
public:
    LevelFinisher();
    LevelFinisher(const LevelFinisher&) = delete;
    ~LevelFinisher() { Clear(); }

    void Run(float delaySeconds);
    void Clear();

private:
    IGameEventService& events;
};

}  // namespace Tambrel
