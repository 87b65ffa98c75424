#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
class RectTransform;
}  // namespace Engine

namespace Kit {

// A bar that fills from the left, with a number on it if the template has a label.
class ProgressBar final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ProgressBar>& type);

    float Progress() const { return progress; }
    void SetProgress(float newProgress);  // 0 to 1

    float MinAnchor() const { return minAnchor; }
    float MaxAnchor() const { return maxAnchor; }

    // What the label says at 0 and at 1; an error without a label.
    float MinProgressValue() const;
    void SetMinProgressValue(float value);
    float MaxProgressValue() const;
    void SetMaxProgressValue(float value);

private:
    void Rebuild();
    void NeedLabel(const char* wish) const;
    std::string ValueText() const;

    // Set in the template
    Engine::Ref<Engine::RectTransform> fillTransform;
    float minAnchor = 0, maxAnchor = 1;  // where the fill ends, as a share of what it hangs in
    Engine::Ref<Engine::Label> progressValueLabel;
    float minProgressValue = 0, maxProgressValue = 100;
    bool isWholeProgressValue = true;
    std::string progressValueFloatFormat;
    bool shouldDisableFillOnZeroProgress = true;  // a round end would show although there is nothing
    Engine::Ref<Engine::Image> fillImage;
    float progress = 0;
};

}  // namespace Kit
