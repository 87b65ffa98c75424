#include "framework/links/AssetLink.h"

#include "framework/links/GUIDMapper.h"
#include "framework/utilities/PathUtils.h"

#include <filesystem>

namespace Tambrel {

void AssetLink::Describe(Engine::Describer<AssetLink>& type) {
    ENGINE_FIELDS(AssetLink, assetGUID);
    type.AfterLoading(&AssetLink::OnAfterLoading);
}

void AssetLink::OnAfterLoading() {
    fullPath.reset();
    Forget();
}

std::string AssetLink::FullPath() const {
    if (!fullPath) fullPath = GUIDMapper::GUIDToAssetPath(assetGUID);
    return *fullPath;
}

std::string AssetLink::ResourcePath() const {
    return PathUtils::RemovePathExtension(PathBelow(RESOURCE_FOLDER).value_or(""));
}

std::string AssetLink::StreamingAssetPath() const {
    const std::optional<std::string> below = PathBelow(STREAMING_ASSETS_FOLDER);
    return below ? PathUtils::GetStreamingAssetsFile(*below) : "";
}

std::string AssetResource::Name() const { return std::filesystem::path(fullPath).stem(); }

std::string AssetResource::ResourcePath() const {
    const std::optional<std::string> below = PathBelow(RESOURCE_FOLDER);
    return below ? PathUtils::RemovePathExtension(*below) : fullPath;
}

std::string AssetStreaming::StreamingAssetPath() const {
    const std::optional<std::string> below = PathBelow(STREAMING_ASSETS_FOLDER);
    return below ? PathUtils::GetStreamingAssetsFile(*below) : fullPath;
}

}  // namespace Tambrel
