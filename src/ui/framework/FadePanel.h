#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Tambrel {

// Fades the whole screen to a colour and back, so that something can change behind it unseen. Whoever made it destroys
// it.
class FadePanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FadePanel>& type) { type.Base<Component>(); }

    static FadePanel& CreateAndRun(float fadeDuration);  // above all screens
    void Run(float fadeDuration);                        // seconds to fade in, and as many to fade out

    Engine::Event<FadePanel&> FadeInFinished;  // nothing can be seen now
    Engine::Event<FadePanel&> FadeOutFinished;
};

}  // namespace Tambrel
