#include "engine/resources/Resources.h"

#include "engine/resources/AssetRegister.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/ContentProblem.h"
#include "engine/resources/PlayerSettings.h"
#include "engine/storage/Files.h"

#include <algorithm>
#include <optional>

namespace Engine {

namespace {

struct RegisteredLoader {
    std::string extension;
    const Class& (*assetClass)();
    Resources::Loader load;
};

// Filled while static variables are made, in any order. Never destroyed: static objects may still hold assets.
std::vector<RegisteredLoader>& Loaders() {
    static auto* loaders = new std::vector<RegisteredLoader>;
    return *loaders;
}

constexpr size_t noLoader = static_cast<size_t>(-1);

struct LoadedAsset {
    size_t loader;
    std::shared_ptr<Asset> asset;  // null when the file is broken, so that its faults are told only once
    uint32_t lastWanted;           // in which period, counted by the times that room was made
};

// Somebody may still hold it. Whoever loads it anew gets the same one.
struct UnloadedAsset {
    std::string path;
    size_t loader;
    std::weak_ptr<Asset> asset;
};

struct TextHash : std::hash<std::string_view> {
    using is_transparent = void;
};

struct ResourcesState {
    std::string root = "content";
    std::unordered_map<std::string, std::vector<LoadedAsset>, TextHash, std::equal_to<>> loaded;
    std::vector<UnloadedAsset> unloaded;
    std::vector<std::pair<size_t, std::string>> loading;  // loaders and paths, the innermost last
    std::optional<size_t> mostBytes;                      // that the game allows
    int framesToNextRoom = 0;
    uint32_t period = 0;
};
ResourcesState library;

std::shared_ptr<Asset> FindUnloaded(std::string_view path, size_t loader) {
    std::erase_if(library.unloaded, [](const UnloadedAsset& old) { return old.asset.expired(); });
    for (const UnloadedAsset& old : library.unloaded) {
        if (old.path == path && old.loader == loader) return old.asset.lock();
    }
    return nullptr;
}

bool IsOf(const Asset& asset, const Class& wanted) {
    if (&wanted == &ClassOf<Asset>()) return true;  // also one of a class that nobody has asked for yet
    const Class* own = Class::FindByType(typeid(asset));
    return own && own->Is(wanted);
}

// A loader for any asset tells only afterwards what it has made.
bool MayMake(const RegisteredLoader& loader, const Class& wanted) {
    const Class& made = loader.assetClass();
    return made.Is(wanted) || wanted.Is(made);
}

// The file that the path's asset is in: "Models/Cannons/Star.glb" for "Models/Cannons/Star:Barrel".
std::string FileInContent(std::string_view path, const std::string& extension) {
    return std::string(path.substr(0, path.find(':'))) + extension;
}

bool IsThere(const std::string& fileInContent) { return Files::Exists(library.root + "/" + fileInContent); }

struct FreeAsset {
    uint32_t lastWanted;
    const std::string* path;
    const Asset* asset;
};

// Those that nobody has asked for in this period, the oldest first.
template <class Predicate>
std::vector<FreeAsset> ByAge(Predicate isFree) {
    std::vector<FreeAsset> free;
    for (const auto& [path, assets] : library.loaded) {
        for (const LoadedAsset& loaded : assets) {
            if (loaded.lastWanted == library.period || !isFree(loaded)) continue;
            free.push_back({loaded.lastWanted, &path, loaded.asset.get()});
        }
    }
    std::ranges::stable_sort(free, {}, &FreeAsset::lastWanted);
    return free;
}

// Lets go of it. It ends last of all, when nobody walks over the others.
void Release(const FreeAsset& old) {
    const auto entry = library.loaded.find(*old.path);
    const std::shared_ptr<const Asset> leaving = old.asset->shared_from_this();
    std::erase_if(entry->second, [&](const LoadedAsset& loaded) { return loaded.asset == leaving; });
    if (entry->second.empty()) library.loaded.erase(entry);
}

}  // namespace

bool Resources::RegisterLoader(std::string extension, const Class& (*assetClass)(), Loader loader) {
    Loaders().push_back({std::move(extension), assetClass, std::move(loader)});
    return true;
}

bool Resources::Exists(std::string_view path, const Class& wanted) {
    return std::ranges::any_of(Loaders(), [&](const RegisteredLoader& loader) {
        return MayMake(loader, wanted) && IsThere(FileInContent(path, loader.extension));
    });
}

bool Resources::IsLoaded(std::string_view path) {
    const auto known = library.loaded.find(path);
    return known != library.loaded.end() &&
           std::ranges::any_of(known->second, [](const LoadedAsset& loaded) { return loaded.asset != nullptr; });
}

std::shared_ptr<Asset> Resources::Load(std::string_view path, const Class& wanted) {
    if (const auto known = library.loaded.find(path); known != library.loaded.end()) {
        for (LoadedAsset& loaded : known->second) {
            if (!loaded.asset || !IsOf(*loaded.asset, wanted)) continue;
            loaded.lastWanted = library.period;
            return loaded.asset;
        }
    }
    for (size_t loader = 0; loader < Loaders().size(); ++loader) {
        if (!MayMake(Loaders()[loader], wanted)) continue;
        const std::shared_ptr<Asset> asset = LoadWith(loader, path);
        if (asset && IsOf(*asset, wanted)) return asset;
    }
    return nullptr;
}

std::vector<std::shared_ptr<Asset>> Resources::LoadAll(std::string_view path, std::string_view extension) {
    std::vector<std::shared_ptr<Asset>> assets;
    for (size_t loader = 0; loader < Loaders().size(); ++loader) {
        if (Loaders()[loader].extension != extension) continue;
        if (std::shared_ptr<Asset> asset = LoadWith(loader, path)) assets.push_back(std::move(asset));
    }
    return assets;
}

std::shared_ptr<Asset> Resources::LoadWith(size_t loader, std::string_view path) {
    if (const auto known = library.loaded.find(path); known != library.loaded.end()) {
        for (LoadedAsset& loaded : known->second) {
            if (loaded.loader != loader) continue;
            loaded.lastWanted = library.period;
            return loaded.asset;
        }
    }

    if (const std::shared_ptr<Asset> asset = FindUnloaded(path, loader)) {
        library.loaded[std::string(path)].push_back({loader, asset, library.period});
        return asset;
    }

    const std::string fileInContent = FileInContent(path, Loaders()[loader].extension);
    if (!IsThere(fileInContent)) return nullptr;
    const size_t colon = path.find(':');
    const std::string part(colon == std::string_view::npos ? std::string_view() : path.substr(colon + 1));

    const std::pair key(loader, std::string(path));
    if (std::ranges::find(library.loading, key) != library.loading.end()) {
        ContentProblem::Report({fileInContent, "", "", "The file needs itself to be loaded."});
        return nullptr;
    }
    library.loading.push_back(key);
    std::shared_ptr<Asset> asset;
    bool isBlank = false;
    const ContentLoad load;
    try {
        asset = Loaders()[loader].load(library.root + "/" + fileInContent, part);
        if (asset && !load.IsBroken()) ContentCheck::AskVitalRules(*asset, fileInContent);
    } catch (const BlankInstead& instead) {
        ContentProblem::Report({fileInContent, "", "", instead.fault});
        asset = instead.blank;
        isBlank = true;
    } catch (const std::exception& error) {
        ContentProblem::Report({fileInContent, "", "", error.what()});
    }
    library.loading.pop_back();
    if (!isBlank) load.EndIfBroken();

    if (asset) {
        asset->path = path;
        asset->name = path.substr(path.find_last_of("/:") + 1);
        AssetRegister::Count(*asset);
    }
    library.loaded[std::string(path)].push_back({loader, asset, library.period});
    return asset;
}

std::shared_ptr<Asset> Resources::LoadSettings(const Class& settingsClass) {
    if (std::shared_ptr<Asset> settings = Load(settingsClass.Name(), settingsClass)) return settings;
    const std::shared_ptr<void> object = settingsClass.Create();
    std::shared_ptr<Asset> settings(object, static_cast<Asset*>(settingsClass.Cast(object.get(), ClassOf<Asset>())));
    settings->name = settingsClass.Name();
    ApplyPlayerSettings(*settings, settings->name);
    library.loaded[settingsClass.Name()].push_back({noLoader, settings, library.period});
    return settings;
}

void Resources::Unload(std::string_view path) {
    const auto known = library.loaded.find(path);
    if (known == library.loaded.end()) return;
    std::vector<LoadedAsset> leaving, staying;  // their ends may end others
    for (LoadedAsset& loaded : known->second) {
        (loaded.asset && loaded.asset->staysLoaded ? staying : leaving).push_back(std::move(loaded));
    }
    if (staying.empty()) library.loaded.erase(known);
    else known->second = std::move(staying);
    for (const LoadedAsset& old : leaving) library.unloaded.push_back({std::string(path), old.loader, old.asset});
}

void Resources::SetMostBytes(size_t bytes) {
    library.mostBytes = bytes;
    library.framesToNextRoom = 0;
}

void Resources::EndFrame() {
    constexpr int framesBetween = 12;
    if (!library.mostBytes || --library.framesToNextRoom > 0) return;
    library.framesToNextRoom = framesBetween;
    const auto isFree = [](const LoadedAsset& loaded) {
        return loaded.asset.use_count() == 1 && !loaded.asset->staysLoaded && loaded.asset->MemoryUse() > 0;
    };
    const auto isFull = [] { return AssetRegister::CountedBytes() > *library.mostBytes; };
    AssetRegister::CountSome();
    if (isFull()) {
        // What a template was the last to hold follows the next time.
        constexpr size_t mostAtOnce = 12;
        const std::vector<FreeAsset> free = ByAge(isFree);
        for (size_t i = 0; i < std::min(free.size(), mostAtOnce) && isFull(); ++i) Release(free[i]);
    }
    ++library.period;
}

void Resources::UnloadAll() {
    library.unloaded.clear();
    std::exchange(library.loaded, {}).clear();
}

void Resources::SetRoot(std::string folder) {
    UnloadAll();
    library.root = std::move(folder);
    library.mostBytes.reset();
}
const std::string& Resources::Root() { return library.root; }

}  // namespace Engine
