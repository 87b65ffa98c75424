#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Lets a decoration behind a result turn slowly and breathe, each a little differently.
class ResultScreenHighlightAnimation final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ResultScreenHighlightAnimation>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
};

}  // namespace Tambrel
