#include "kit/dynamic/TweenSettings.h"

namespace Kit {

void TweenSettings::Describe(Engine::Describer<TweenSettings>& type) {
    ENGINE_FIELDS(TweenSettings, target, type, joinType, delay, duration, ease, curve, inverted, floatValue,
                  vectorValue, colorValue);
}

}  // namespace Kit
