#include "attractions/park/JudgeAnimationEventSilencer.h"

using namespace Engine;

namespace Kit {

void JudgeAnimationEventSilencer::Describe(Describer<JudgeAnimationEventSilencer>& type) {
    type.Base<Component>();
    type.Method("BestEnd", &JudgeAnimationEventSilencer::BestEnd);
    type.Method("GoodEnd", &JudgeAnimationEventSilencer::GoodEnd);
    type.Method("BadEnd", &JudgeAnimationEventSilencer::BadEnd);
}
ENGINE_REGISTER(JudgeAnimationEventSilencer);

}  // namespace Kit
