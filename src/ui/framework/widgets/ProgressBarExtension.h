#pragma once
#include "engine/tweens/Tweens.h"
#include "kit/widgets/ProgressBar.h"

namespace Tambrel::ProgressBarExtension {

// Lets the bar run from where it is.
inline Engine::Tween DOProgress(Kit::ProgressBar& progressBar, float progress, float duration) {
    return Engine::Tweens::For(progressBar)
        .To(&Kit::ProgressBar::Progress, &Kit::ProgressBar::SetProgress, progress, duration);
}

}  // namespace Tambrel::ProgressBarExtension
