#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/SceneObject.h"

namespace Kit {

// How one kind of level looks on the progress map.
struct ProgressMapData {
    static void Describe(Engine::Describer<ProgressMapData>& type) {
        ENGINE_FIELDS(ProgressMapData, StateAlias, StateIcon, IncompleteState, CurrentState, CompleteState);
    }

    std::string StateAlias = "New State";  // only for whoever edits it
    std::shared_ptr<Engine::Picture> StateIcon;
    Engine::Ref<Engine::SceneObject> IncompleteState, CurrentState, CompleteState;  // without one, no marker
};

// All that the progress map knows of levels.
class IProgressMapDelegate {
public:
    virtual ~IProgressMapDelegate() = default;

    virtual const std::vector<int>& Levels() const = 0;  // for each level, its kind's place in LevelStates
    virtual const std::vector<ProgressMapData>& LevelStates() const = 0;
    virtual int FirstLevelIndex() const = 0;  // of those that are shown
    virtual int CurrentLevelIndex() const = 0;
};

}  // namespace Kit
