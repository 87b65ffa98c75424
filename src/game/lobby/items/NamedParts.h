#pragma once
#include "engine/core/Text.h"
#include "engine/scene/Transform.h"

namespace Tambrel {

// The root and what is below it, as far as their names end like this, in small or capital letters.
inline std::vector<Engine::Ref<Engine::Transform>> PartsEndingWith(const Engine::Transform& root,
                                                                   std::string_view suffix, bool withInactive) {
    std::vector<Engine::Ref<Engine::Transform>> parts;
    for (Engine::Transform* part : root.Owner().GetAllBelow<Engine::Transform>(withInactive)) {
        if (Engine::ToLower(part->Name()).ends_with(Engine::ToLower(suffix))) parts.emplace_back(part);
    }
    return parts;
}

}  // namespace Tambrel
