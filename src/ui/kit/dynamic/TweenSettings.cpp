#include "ui/kit/dynamic/TweenSettings.h"

namespace Kit {

void TweenSettings::Describe(Engine::Describer<TweenSettings>& type) {
    type.Field("target", &TweenSettings::target);
    type.Field("type", &TweenSettings::type).Field("joinType", &TweenSettings::joinType);
    type.Field("delay", &TweenSettings::delay).Field("duration", &TweenSettings::duration);
    type.Field("ease", &TweenSettings::ease).Field("curve", &TweenSettings::curve);
    type.Field("inverted", &TweenSettings::inverted);
    type.Field("floatValue", &TweenSettings::floatValue);
    type.Field("vectorValue", &TweenSettings::vectorValue);
    type.Field("colorValue", &TweenSettings::colorValue);
}

}  // namespace Kit
