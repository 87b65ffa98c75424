#pragma once
#include "kit/widgets/LoaderScreen.h"

namespace Engine {
class Label;
}

namespace Tambrel {

// The game's own; the kit's is in kit/widgets/.
// The kit's loader, which can also say that the start has failed.
class LoaderScreen final : public Kit::LoaderScreen {
public:
    static void Describe(Engine::Describer<LoaderScreen>& type);

    void ShowError(const std::string& message);  // the picture stays

private:
    Engine::Ref<Engine::Label> errorLabel;  // set in the template
};

}  // namespace Tambrel
