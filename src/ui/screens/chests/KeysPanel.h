#pragma once
#include "attractions/prizes/KeysPanel.h"

namespace Tambrel {

// The game's own; the kit's is in attractions/prizes/.
// The player's own keys below the nine chests. They can be spent before it has ever been switched on.
class KeysPanel final : public Kit::KeysPanel {
public:
    static void Describe(Engine::Describer<KeysPanel>& type) { type.Base<Kit::KeysPanel>(); }

    void Show(Engine::Delegate<> callback);
    bool TrySpendKey();  // false when the player has none

private:
    void OnKeyShown(int key) override;
};

}  // namespace Tambrel
