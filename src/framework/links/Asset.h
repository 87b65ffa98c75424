#pragma once
#include "engine/core/Event.h"

#include <optional>
#include <string>
#include <variant>

namespace Engine {
class Asset;
class SceneObject;
class WebRequest;
}  // namespace Engine

// In a namespace of their own, so that `Asset` goes on meaning the engine's everywhere else.
namespace Tambrel::Links {

// What a copy of an asset is: for a template, an object in the scene.
using AssetInstance = std::variant<std::monostate, Engine::Ref<Engine::SceneObject>, std::shared_ptr<Engine::Asset>>;

// A link to a file; the engine's assets themselves are in engine/resources/.
// Names a file of the project and loads it when it is needed: a resource as an asset of the engine, a streaming asset
// as a finished request with the file's bytes. What can't be loaded is null. Copies share what they have loaded. Main
// thread only.
class Asset {
public:
    static constexpr std::string_view RESOURCE_FOLDER = "Resources/", STREAMING_ASSETS_FOLDER = "StreamingAssets/";

    virtual ~Asset() = default;

    virtual std::string FullPath() const = 0;
    virtual std::string Name() const;  // without folders and extension

    bool IsLoaded() const;
    void Load();
    // Calls back in a later frame; at once when there is nothing to do.
    void LoadAsync(Engine::Delegate<> callback);
    // False when nothing was loaded, and for a template, which is only let go of.
    bool Unload();
    void Dispose() { Unload(); }
    Asset& Copy() { return *this; }

protected:
    // Where it is loaded from, or empty. The resources come first.
    virtual std::string ResourcePath() const { return {}; }
    virtual std::string StreamingAssetPath() const { return {}; }

    // These load it when it isn't loaded yet.
    std::shared_ptr<Engine::Asset> GetAsset();
    AssetInstance GetInstance();
    std::shared_ptr<const Engine::WebRequest> GetWWW();
    void GetAssetAsync(Engine::Delegate<std::shared_ptr<Engine::Asset>> callback);
    void GetInstanceAsync(Engine::Delegate<AssetInstance> callback);
    void GetWWWAsync(Engine::Delegate<std::shared_ptr<const Engine::WebRequest>> callback);

    // The rest of the full path after that folder; none when it isn't in there.
    std::optional<std::string> PathBelow(std::string_view folder) const;
    void Forget() { loaded = std::make_shared<Loaded>(); }  // when it names another file from now on

private:
    struct Loaded {
        void Take(std::shared_ptr<const Engine::WebRequest> finished);

        std::shared_ptr<Engine::Asset> loadedAsset;
        std::shared_ptr<const Engine::WebRequest> loadedWWW;
    };
    std::string RequestAddress() const;

    std::shared_ptr<Loaded> loaded = std::make_shared<Loaded>();  // a load that is under way may outlive this
};

}  // namespace Tambrel::Links
