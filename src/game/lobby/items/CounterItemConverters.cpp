#include "game/lobby/items/CounterItemConverters.h"

#include "game/lobby/items/LobbyItem.h"
#include "game/lobby/items/NamedParts.h"

using namespace Engine;

namespace Tambrel {

void CounterItemConverter::Describe(Describer<CounterItemConverter>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CounterItemConverter, itemId);
}

std::vector<std::string> CounterItemConverter::GetAllItemIds() { return LobbyItem::GetItemIds(); }

void CounterItemConverter::FindOrnaments(const Transform& parent, std::string_view suffix) {
    ornaments = PartsEndingWith(parent, suffix, true);
}

void CounterItemConverter::ShowOrnaments(bool areOn) {
    for (const Ref<Transform>& ornament : ornaments) {
        if (ornament) ornament->Owner().SetActive(areOn);  // when the room goes, they may have gone first
    }
}

void CounterLightsItemConverter::Describe(Describer<CounterLightsItemConverter>& type) {
    type.Base<CounterItemConverter>();
    ENGINE_FIELDS(CounterLightsItemConverter, lightsParent);
}
ENGINE_REGISTER(CounterLightsItemConverter);

void CounterStarsItemConverter::Describe(Describer<CounterStarsItemConverter>& type) {
    type.Base<CounterItemConverter>();
    ENGINE_FIELDS(CounterStarsItemConverter, starsParent);
}
ENGINE_REGISTER(CounterStarsItemConverter);

}  // namespace Tambrel
