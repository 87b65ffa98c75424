#pragma once
#include "engine/scene/Component.h"

namespace Kit {

class DynamicElement;

struct DynamicElementDelay {
    static void Describe(Engine::Describer<DynamicElementDelay>& type);

    Engine::Ref<DynamicElement> animationTween;
    float delay = 0;  // seconds
    int loops = 0;    // 0 is once, -1 endless
};

// Starts several dynamic elements together, each time that it is enabled.
class DynamicElementsSequence final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DynamicElementsSequence>& type);

    void RunSequence();
    void StopSequence();            // each where it is
    void FindAllDynamicElements();  // lists all that are below, without delays and loops

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { StopSequence(); }

    // Set in the template
    bool playWhenEnabled = true;
    float commonDelay = 0;
    std::vector<DynamicElementDelay> dynamicElementDelays;
};

}  // namespace Kit
