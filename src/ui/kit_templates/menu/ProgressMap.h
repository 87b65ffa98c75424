#pragma once
#include "engine/tweens/Tween.h"
#include "ui/kit_templates/menu/ProgressMapDataDelegate.h"

namespace Engine {
class Image;
}

namespace Kit {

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
