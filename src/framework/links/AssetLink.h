#pragma once
#include "engine/describe/Class.h"
#include "framework/links/Asset.h"

namespace Tambrel {

// A file of either kind, by its identifier (see GUIDMapper) or its path in the project.
// "Audio/Resources/Sounds/Click.ogg" is the content's Sounds/Click; "StreamingAssets/Tune.ogg" is that file among the
// streaming assets.
//
//     trophyPicture: {assetGUID: 3f2b8c1e}
class AssetLink : public Links::Asset {
public:
    static void Describe(Engine::Describer<AssetLink>& type);

    AssetLink() = default;
    explicit AssetLink(std::string path) : fullPath(std::move(path)) {}
    [[deprecated("Names nothing: use AssetResource or AssetStreaming.")]] explicit AssetLink(
        const Engine::Object& asset) {
        SetAsset(asset);
    }
    // Only an editor knows the identifier of an object; in the game this does nothing.
    virtual void SetAsset(const Engine::Object&) {}

    const std::string& AssetGUID() const { return assetGUID; }
    std::string FullPath() const override;
    std::string ResourcePath() const override;
    std::string StreamingAssetPath() const override;
    bool IsAssetExists() const { return !FullPath().empty(); }
    bool IsResource() const { return !ResourcePath().empty(); }
    bool IsStreamingAsset() const { return !StreamingAssetPath().empty(); }

    using Asset::GetAsset, Asset::GetAssetAsync, Asset::GetInstance, Asset::GetInstanceAsync;
    using Asset::GetWWW, Asset::GetWWWAsync;

private:
    void OnAfterLoading();

    std::string assetGUID;
    mutable std::optional<std::string> fullPath;  // looked up once
};

// A resource by its path in the project, or by its path in the content.
class AssetResource final : public Links::Asset {
public:
    explicit AssetResource(std::string path) : fullPath(std::move(path)) {}

    std::string FullPath() const override { return fullPath; }
    std::string Name() const override;
    std::string ResourcePath() const override;

    using Asset::GetAsset, Asset::GetAssetAsync, Asset::GetInstance, Asset::GetInstanceAsync;

private:
    std::string fullPath;
};

// A streaming asset by its path in the project, or by its whole path on the disk.
class AssetStreaming final : public Links::Asset {
public:
    explicit AssetStreaming(std::string path) : fullPath(std::move(path)) {}

    std::string FullPath() const override { return fullPath; }
    std::string StreamingAssetPath() const override;

    using Asset::GetWWW, Asset::GetWWWAsync;

private:
    std::string fullPath;
};

}  // namespace Tambrel
