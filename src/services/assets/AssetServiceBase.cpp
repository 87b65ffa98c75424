#include "services/assets/AssetServiceBase.h"

#include "engine/drawing/Picture.h"
#include "engine/resources/Resources.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

std::shared_ptr<Template> TemplatePool::TryGet(const std::string& path) const {
    const auto found = pool.find(path);
    return found != pool.end() ? found->second : nullptr;
}

bool TemplatePool::TryAdd(const std::string& path, std::shared_ptr<Template> loaded) {
    return pool.emplace(path, std::move(loaded)).second;
}

void TemplatePool::UnloadAll() {
    for (const auto& [path, loaded] : pool) Resources::Unload(path);
    pool.clear();
}

const std::string& AssetServiceBase::TemplatesRoot() { return Paths::Common::TemplatesRoot; }
const std::string& AssetServiceBase::TexturesRoot() { return Paths::Common::TexturesRoot; }

std::shared_ptr<Template> AssetServiceBase::LoadTemplate(const std::string& path) const {
    if (auto kept = pool ? pool->TryGet(path) : nullptr) return kept;
    auto loaded = Resources::Load<Template>(path);
    if (pool && loaded) pool->TryAdd(path, loaded);
    return loaded;
}

std::shared_ptr<Picture> AssetServiceBase::LoadSprite(const std::string& path) const {
    return Resources::Load<Picture>(path);
}

}  // namespace Tambrel
