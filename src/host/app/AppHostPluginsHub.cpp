#include "host/app/AppHostPluginsHub.h"

#include "host/utilities/RuntimeTypeName.h"

#include <algorithm>

using namespace Engine;

namespace Host {

IAppHostPlugin* AppHostPluginsHub::Chunk::Get(const std::type_info& type) const {
    for (const auto& held : plugins) {
        if (IAppHostPlugin& plugin = *held; typeid(plugin) == type) return &plugin;
    }
    return nullptr;
}

bool AppHostPluginsHub::Chunk::Remove(const IAppHostPlugin* plugin) {
    return std::erase_if(plugins, [plugin](const auto& held) { return held.get() == plugin; }) > 0;
}

void AppHostPluginsHub::AddPlugin(std::shared_ptr<IAppHostPlugin> plugin) {
    if (!plugin) return;
    const IAppHostPlugin& added = *plugin;
    const AppHostLayer layer = added.Layer();
    if (!uniquePlugins.emplace(typeid(added), plugin).second) {
        throw InvalidOperation("Failed to add plugin of type '" + RuntimeTypeName(typeid(added)) +
                               "' because it already exists.");
    }
    auto chunk = std::ranges::find_if(chunks, [layer](const Chunk& one) { return one.Layer() <= layer; });
    if (chunk == chunks.end() || chunk->Layer() != layer) chunk = chunks.emplace(chunk, layer);
    chunk->Add(std::move(plugin));
}

IAppHostPlugin& AppHostPluginsHub::GetPlugin(const std::type_info& type) const {
    const auto found = uniquePlugins.find(type);
    if (found == uniquePlugins.end()) throw KeyMissing("There is no plugin of type '" + RuntimeTypeName(type) + "'.");
    return *found->second;
}

bool AppHostPluginsHub::ContainsPlugin(const IAppHostPlugin& plugin) const {
    return ContainsPlugin(typeid(plugin)) && &GetPlugin(typeid(plugin)) == &plugin;
}

bool AppHostPluginsHub::RemovePlugin(const std::type_info& type) {
    const auto removed = uniquePlugins.extract(type);
    if (!removed) return false;
    for (Chunk& chunk : chunks) chunk.Remove(removed.mapped().get());
    chunks.remove_if([](const Chunk& chunk) { return chunk.Count() == 0; });
    return true;
}

bool AppHostPluginsHub::RemovePlugin(const IAppHostPlugin& plugin) {
    return ContainsPlugin(plugin) && RemovePlugin(typeid(plugin));
}

void AppHostPluginsHub::Clear() {
    uniquePlugins.clear();
    chunks.clear();
}

const IAppHostPluginsHubChunk* AppHostPluginsHub::GetChunk(AppHostLayer layer) const {
    const auto chunk = std::ranges::find(chunks, layer, &Chunk::Layer);
    return chunk == chunks.end() ? nullptr : &*chunk;
}

}  // namespace Host
