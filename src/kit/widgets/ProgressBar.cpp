/*
 * Keeps a share from 0 to 1 and derives the fill, the number and the fill image's visibility from
 * it. The setters store their value and call Rebuild, which clamps the share and then refreshes
 * all three.
 */
#include "kit/widgets/ProgressBar.h"

#include "engine/canvas/Image.h"
#include "engine/text/Format.h"
#include "engine/text/Label.h"

#include <cmath>

using namespace Engine;

namespace Kit {

void ProgressBar::Describe(Describer<ProgressBar>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ProgressBar, fillTransform, minAnchor, maxAnchor, progressValueLabel, minProgressValue,
                  maxProgressValue, isWholeProgressValue, progressValueFloatFormat, shouldDisableFillOnZeroProgress,
                  fillImage, progress);
}
ENGINE_REGISTER(ProgressBar);

void ProgressBar::SetProgress(float newProgress) {
    progress = newProgress;
    Rebuild();
}

void ProgressBar::NeedLabel(const char* wish) const {
    // Comes first in the accessors of the number's range, so a refused setter has changed nothing.
    if (progressValueLabel) return;
    throw InvalidOperation("Can't " + std::string(wish) + " progress value without value label");
}

// The comma runs the check first and then yields the value.
float ProgressBar::MinProgressValue() const { return NeedLabel("get min"), minProgressValue; }
float ProgressBar::MaxProgressValue() const { return NeedLabel("get max"), maxProgressValue; }

void ProgressBar::SetMinProgressValue(float value) {
    NeedLabel("set min");
    minProgressValue = value;
    Rebuild();
}

void ProgressBar::SetMaxProgressValue(float value) {
    NeedLabel("set max");
    maxProgressValue = value;
    Rebuild();
}

void ProgressBar::Rebuild() {
    progress = std::clamp(progress, 0.0f, 1.0f);
    // Only the right edge moves: anchors 0.2 and 1 with a progress of 0.5 put it at 0.6. The upper
    // edge keeps its anchor.
    fillTransform->SetAnchorMax({std::lerp(minAnchor, maxAnchor, progress), fillTransform->AnchorMax().y});
    if (progressValueLabel) progressValueLabel->SetText(ValueText());
    if (fillImage) fillImage->SetEnabled(progress > 0 || !shouldDisableFillOnZeroProgress);
}

std::string ProgressBar::ValueText() const {
    const float value = std::lerp(minProgressValue, maxProgressValue, progress);
    // The cast cuts off the fraction: in a range of 0 to 5, a progress of 0.5 gives 2.5 and shows
    // 2, and 0.99 still shows 4.
    if (isWholeProgressValue) return std::to_string(static_cast<int>(value));
    return FormatNumber(value, progressValueFloatFormat.empty() ? "G7" : progressValueFloatFormat);
}

}  // namespace Kit
