#include "framework/links/Asset.h"

#include "engine/core/Text.h"
#include "engine/drawing/Material.h"
#include "engine/resources/AssetCopy.h"
#include "engine/resources/AssetReference.h"
#include "engine/scene/TreeCopy.h"
#include "engine/web/WebRequest.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/scheduling/AsyncOperationExtension.h"
#include "framework/utilities/PathUtils.h"

using namespace Engine;

namespace Tambrel::Links {

namespace {

// Meshes, pictures and sounds never change, so one serves as its own copy.
AssetInstance InstanceOf(const std::shared_ptr<Engine::Asset>& asset) {
    if (!asset) return {};
    if (const auto* tree = dynamic_cast<const Template*>(asset.get())) return Ref(&Instantiate(tree->Root()));
    if (const auto* material = dynamic_cast<const Material*>(asset.get())) return material->Copy();
    return dynamic_cast<const DataAsset*>(asset.get()) ? CopyAsset(*asset) : asset;
}

}  // namespace

void Asset::Loaded::Take(std::shared_ptr<const WebRequest> finished) {
    if (finished->IsNetworkError() || finished->IsHttpError()) {
        return CustomDebug::Log("AssetLink Error WWW :: " + finished->ErrorText());
    }
    loadedWWW = std::move(finished);
}

std::string Asset::Name() const {
    const std::string path = PathUtils::RemovePathExtension(FullPath());
    return path.substr(path.rfind('/') + 1);
}

std::optional<std::string> Asset::PathBelow(std::string_view folder) const {
    const std::string path = FullPath();
    const size_t start = path.find(folder);
    return start == path.npos ? std::nullopt : std::optional(path.substr(start + folder.size()));
}

std::string Asset::RequestAddress() const {
    const std::string path = ReplaceAll(StreamingAssetPath(), "%", "%25");  // an address would read it as an escape
    return path.empty() ? path : PathUtils::AppendWwwJarPrefix(PathUtils::AppendWwwFilePrefix(path));
}

bool Asset::IsLoaded() const { return loaded->loadedAsset || loaded->loadedWWW; }

void Asset::Load() {
    if (IsLoaded()) return;
    if (const std::string path = ResourcePath(); !path.empty()) {
        loaded->loadedAsset = Resources::Load<Engine::Asset>(path);
    } else if (const std::string address = RequestAddress(); !address.empty()) {
        const auto request = std::make_shared<WebRequest>(WebRequest::Get(address));
        request->Send().Get();
        loaded->Take(request);
    }
}

void Asset::LoadAsync(Delegate<> callback) {
    if (IsLoaded()) return callback();
    if (const std::string path = ResourcePath(); !path.empty()) {
        const auto loading = AssetReference<Engine::Asset>(path).Load();
        AsyncOperationExtension::StartRoutine(loading, [loaded = loaded, loading, callback] {
            if (loading.Status() == TaskStatus::Done) loaded->loadedAsset = loading.Result();
            callback();
        });
    } else if (const std::string address = RequestAddress(); !address.empty()) {
        const auto request = std::make_shared<WebRequest>(WebRequest::Get(address));
        request->Send();
        AsyncOperationExtension::StartRoutine(request, [loaded = loaded, request, callback] {
            loaded->Take(request);
            callback();
        });
    } else {
        callback();
    }
}

bool Asset::Unload() {
    const Loaded was = std::exchange(*loaded, {});
    if (!was.loadedAsset) return was.loadedWWW != nullptr;
    if (dynamic_cast<const Template*>(was.loadedAsset.get())) return false;
    Resources::Unload(was.loadedAsset->Path());
    return true;
}

std::shared_ptr<Engine::Asset> Asset::GetAsset() {
    Load();
    return loaded->loadedAsset;
}

AssetInstance Asset::GetInstance() { return InstanceOf(GetAsset()); }

std::shared_ptr<const WebRequest> Asset::GetWWW() {
    Load();
    return loaded->loadedWWW;
}

void Asset::GetAssetAsync(Delegate<std::shared_ptr<Engine::Asset>> callback) {
    LoadAsync([loaded = loaded, callback] { callback(loaded->loadedAsset); });
}

void Asset::GetInstanceAsync(Delegate<AssetInstance> callback) {
    LoadAsync([loaded = loaded, callback] { callback(InstanceOf(loaded->loadedAsset)); });
}

void Asset::GetWWWAsync(Delegate<std::shared_ptr<const WebRequest>> callback) {
    LoadAsync([loaded = loaded, callback] { callback(loaded->loadedWWW); });
}

}  // namespace Tambrel::Links
