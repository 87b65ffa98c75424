#pragma once
#include "engine/drawing/Picture.h"
#include "engine/resources/Asset.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tween.h"

namespace Engine {
class Image;
}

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

// A progress map's levels as a data file.
class ProgressMapDataDelegate final : public Engine::DataAsset, public IProgressMapDelegate {
public:
    static void Describe(Engine::Describer<ProgressMapDataDelegate>& type);

    const std::vector<int>& Levels() const override { return LevelsData; }
    const std::vector<ProgressMapData>& LevelStates() const override { return LevelStatesData; }
    int FirstLevelIndex() const override { return FirstLevelIndexData; }
    int CurrentLevelIndex() const override { return CurrentLevelIndexData; }

    std::vector<int> LevelsData;
    std::vector<ProgressMapData> LevelStatesData;
    int FirstLevelIndexData = 0, CurrentLevelIndexData = 0;
};

// The marker of one level on the progress map.
class ProgressMapItem : public Engine::Component {
public:
    static void Describe(Engine::Describer<ProgressMapItem>& type);

    void Initialize(std::shared_ptr<Engine::Picture> icon, float animationDelay);
    Engine::Sequence PlayAppearAnimation(float delay);

private:
    Engine::Ref<Engine::Image> iconImage;  // set in the template, or not
};

// The kit's; the game's own is in ui/screens/map/.
// A strip of level markers that pop in one after the other. Which levels there are, its delegate says.
class ProgressMap : public Engine::Component {
public:
    using IProgressMapDelegate = Kit::IProgressMapDelegate;
    using ProgressMapData = Kit::ProgressMapData;

    static void Describe(Engine::Describer<ProgressMap>& type);

    IProgressMapDelegate* Delegate() const;  // the template's data holds over what was handed in
    void SetDelegate(std::shared_ptr<IProgressMapDelegate> delegate) { dataDelegate = std::move(delegate); }
    void Init(std::shared_ptr<IProgressMapDelegate> delegate) { SetDelegate(std::move(delegate)); }

    void Play();  // builds the strip anew

    int VisibleItemsCount = 10;
    float ItemAppearDelay = 0.025f;  // seconds from one marker to the next
    bool IsAutoplayOn = true;
    std::shared_ptr<ProgressMapDataDelegate> ProgressData;

protected:
    void OnStart() override;
    virtual void OnAnimationComplete();  // the background is there; adds the markers

private:
    void AddItem(const IProgressMapDelegate& levels, int level, float delay);

    // Set in the template
    Engine::Ref<Engine::Image> background;
    Engine::Ref<Engine::Transform> container;  // its layout places the markers

    std::shared_ptr<IProgressMapDelegate> dataDelegate;
    Engine::Sequence backgroundAnimation;
};

}  // namespace Kit
