#pragma once
#include "engine/core/Event.h"
#include "kit/dynamic/IAnimationTween.h"
#include "kit/dynamic/TweenSettings.h"

namespace Kit {

// Plays a designer's list of tweens as one sequence:
//
//     - class: Kit.DynamicElement
//       animationsSettings:
//       - {target: Title, type: AnchoredMove, vectorValue: [0, 400, 0], duration: 0.3, ease: OutBack}
//       - {target: Buttons, type: Fade, floatValue: 0, duration: 0.2, joinType: Append}
class DynamicElement : public Engine::Component {
public:
    static void Describe(Engine::Describer<DynamicElement>& type);

    // Takes the objects' values of this moment for their own. Only the first call counts; playing makes it if need be.
    void Initialize();

    virtual Engine::Sequence Animate(AnimationTargetValueType type);
    virtual void ForceSetTargetValue(AnimationTargetValueType type);
    Engine::Sequence StartAnimationFromStartValue();
    void Stop() { sequence.Kill(); }  // where it is

    const std::vector<TweenSettings>& AnimationsSettings() const { return animationsSettings; }

    Engine::Event<DynamicElement&> OnSequenceComplete;

protected:
    void OnDisable() override { EndTweensOfTargets(); }

private:
    void EndTweensOfTargets();

    std::vector<TweenSettings> animationsSettings;  // set in the template
    std::vector<std::unique_ptr<IAnimationTween>> tweens;
    Engine::Sequence sequence;
};

}  // namespace Kit
