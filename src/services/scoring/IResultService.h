#pragma once
#include <vector>

namespace Tambrel {

// What a level was worth. Stars, hammers and keys are given as soon as they are won; the tickets are paid by the result
// screen.
class IResultService {
public:
    virtual ~IResultService() = default;

    virtual int OriginalScore() const = 0;  // of the last aim, 0 to 10
    virtual int JudgesCount() const = 0;
    virtual const std::vector<int>& JudgesScores() const = 0;

    // Of the level that ended last.
    virtual int TotalTicketsReward() const = 0;
    virtual int StarsReward() const = 0;  // 0 to 3
    virtual int HammersReward() const = 0;
    virtual int KeysReward() const = 0;  // since the game started

    virtual void Reset() = 0;  // a new level begins
};

}  // namespace Tambrel
