#pragma once
#include "host/app/IAppHostPlugin.h"

#include <list>
#include <typeindex>
#include <unordered_map>

namespace Host {

// The plugins of one layer, in the order in which they were added.
class IAppHostPluginsHubChunk {
public:
    using Plugins = std::vector<std::shared_ptr<IAppHostPlugin>>;

    virtual ~IAppHostPluginsHubChunk() = default;

    virtual AppHostLayer Layer() const = 0;
    virtual size_t Count() const = 0;
    // The one of exactly this class, or null.
    virtual IAppHostPlugin* Get(const std::type_info& type) const = 0;
    template <class T>
    T* Get() const {
        return dynamic_cast<T*>(Get(typeid(T)));
    }
    virtual Plugins::const_iterator begin() const = 0;
    virtual Plugins::const_iterator end() const = 0;
};

// A host's plugins: one of each class, where a derived class is another one. Walking over it gives their layers, the
// highest first.
class AppHostPluginsHub {
public:
    class Chunk final : public IAppHostPluginsHubChunk {
    public:
        explicit Chunk(AppHostLayer layer) : layer(layer) {}

        AppHostLayer Layer() const override { return layer; }
        size_t Count() const override { return plugins.size(); }
        using IAppHostPluginsHubChunk::Get;
        IAppHostPlugin* Get(const std::type_info& type) const override;
        Plugins::const_iterator begin() const override { return plugins.begin(); }
        Plugins::const_iterator end() const override { return plugins.end(); }

        void Add(std::shared_ptr<IAppHostPlugin> plugin) { plugins.push_back(std::move(plugin)); }
        bool Remove(const IAppHostPlugin* plugin);
        template <class T>
        bool Remove() {
            return Remove(Get(typeid(T)));
        }
        void Clear() { plugins.clear(); }

    private:
        Plugins plugins;
        AppHostLayer layer;
    };

    void AddPlugin(std::shared_ptr<IAppHostPlugin> plugin);  // null is ignored

    // A KeyMissing when there is none.
    IAppHostPlugin& GetPlugin(const std::type_info& type) const;
    template <class T>
    T& GetPlugin() const {
        return dynamic_cast<T&>(GetPlugin(typeid(T)));
    }

    bool ContainsPlugin(const std::type_info& type) const { return uniquePlugins.contains(type); }
    bool ContainsPlugin(const IAppHostPlugin& plugin) const;  // this very object
    template <class T>
    bool ContainsPlugin() const {
        return ContainsPlugin(typeid(T));
    }

    // False when it wasn't there.
    bool RemovePlugin(const std::type_info& type);
    bool RemovePlugin(const IAppHostPlugin& plugin);
    template <class T>
    bool RemovePlugin() {
        return RemovePlugin(typeid(T));
    }
    void Clear();

    // A layer has a chunk as long as it has a plugin.
    const IAppHostPluginsHubChunk* GetChunk(AppHostLayer layer) const;
    bool ContainsChunk(AppHostLayer layer) const { return GetChunk(layer) != nullptr; }
    auto begin() const { return chunks.begin(); }
    auto end() const { return chunks.end(); }

private:
    std::list<Chunk> chunks;  // always in order
    std::unordered_map<std::type_index, std::shared_ptr<IAppHostPlugin>> uniquePlugins;
};

}  // namespace Host
