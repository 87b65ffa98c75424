#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Kit {

// Once its object shows, another one is gone for good: a ride clears its building plot. Content alone names it.
class TakesPlaceOf final : public Component {
public:
    static void Describe(Describer<TakesPlaceOf>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(TakesPlaceOf, other);
    }

private:
    void OnEnable() override { other->SetActive(false); }

    Ref<SceneObject> other;
};
ENGINE_REGISTER(TakesPlaceOf);

}  // namespace Kit
