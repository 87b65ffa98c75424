#pragma once
#include "services/levels/LevelGroups.h"

namespace Tambrel {

class LevelController;

// Knows which level the player is at, and builds it.
class ILevelService {
public:
    virtual ~ILevelService() = default;

    virtual LevelController* ActiveLevel() const = 0;  // null between levels
    virtual const Tambrel::LevelGroups& LevelGroups() = 0;
    virtual LevelInfo GetLevelInfo() = 0;
    virtual LevelInfo GetNextLevelInfo() = 0;

    virtual void CreateLevel() = 0;         // an error while there is one
    virtual void DisposeActiveLevel() = 0;  // from now on it hears and does nothing

    void Restart() {
        DisposeActiveLevel();
        CreateLevel();
    }
};

}  // namespace Tambrel
