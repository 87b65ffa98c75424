#include "kit/dynamic/DynamicElementsSequence.h"

#include "kit/dynamic/DynamicElement.h"

using namespace Engine;

namespace Kit {

void DynamicElementDelay::Describe(Describer<DynamicElementDelay>& type) {
    ENGINE_FIELDS(DynamicElementDelay, animationTween, delay, loops);
}

void DynamicElementsSequence::Describe(Describer<DynamicElementsSequence>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(DynamicElementsSequence, playWhenEnabled, commonDelay, dynamicElementDelays);
    type.Method("FindAllDynamicElements", &DynamicElementsSequence::FindAllDynamicElements);
}
ENGINE_REGISTER(DynamicElementsSequence);

void DynamicElementsSequence::OnWake() {
    for (const DynamicElementDelay& entry : dynamicElementDelays) entry.animationTween->Initialize();
}

void DynamicElementsSequence::OnEnable() {
    if (playWhenEnabled) RunSequence();
}

void DynamicElementsSequence::RunSequence() {
    for (const DynamicElementDelay& entry : dynamicElementDelays) {
        entry.animationTween->StartAnimationFromStartValue().Looped(entry.loops).Delayed(commonDelay + entry.delay);
    }
}

void DynamicElementsSequence::StopSequence() {
    for (const DynamicElementDelay& entry : dynamicElementDelays) {
        if (entry.animationTween) entry.animationTween->Stop();
    }
}

void DynamicElementsSequence::FindAllDynamicElements() {
    dynamicElementDelays.clear();
    for (DynamicElement* element : Owner().GetAllBelow<DynamicElement>(true)) dynamicElementDelays.push_back({element});
}

}  // namespace Kit
