#pragma once
#include "engine/resources/Asset.h"
#include "engine/resources/Template.h"

#include <functional>
#include <string_view>

namespace Engine {

// Loads content by its path, relative to content/ and without extension. The same path gives the same asset.
//
//     const auto levels = Resources::Load<LevelsData>("Data/Levels/Data_Levels");
//
// A file with several parts gives one of them by name: "Models/Cannons/Star:Barrel".
// A missing path, or an asset of another class, gives none without an error: some callers test for that.
// Faults in a file are logged once. The game never gets such an asset: see `ContentProblem::WhenContentIsBroken`.
class Resources {
public:
    template <class T>
    static std::shared_ptr<T> Load(std::string_view path) {
        return std::dynamic_pointer_cast<T>(Load(path, ClassOf<T>()));
    }
    static std::shared_ptr<Asset> Load(std::string_view path, const Class& wanted);

    // Whether there is a file that could give it, without loading it.
    static bool Exists(std::string_view path, const Class& wanted);
    static bool IsLoaded(std::string_view path);

    // A template's component, for callers that copy it.
    template <class T>
    static const T* LoadTemplate(std::string_view path);

    // The settings of a part of the game, from the file in content/ that is called like the class. Without such a file
    // they have the defaults of their class. Everybody gets the same object.
    template <class T>
    static std::shared_ptr<T> LoadSettings() {
        return std::dynamic_pointer_cast<T>(LoadSettings(ClassOf<T>()));
    }
    static std::shared_ptr<Asset> LoadSettings(const Class& settingsClass);

    // Lets go of one asset, unless it is to stay loaded, or of all. Users that still hold one keep it; after `Unload`,
    // they share it with new ones.
    static void Unload(std::string_view path);
    static void UnloadAll();
    // From the end of this frame on, and then a few times a second, lets go of assets that nobody holds until all
    // together take no more than these bytes: first of those that nobody has asked for the longest, and never of those
    // asked for since the last time. Data assets stay. Until the game says how much it may take, everything stays.
    static void SetMostBytes(size_t bytes);
    static void EndFrame();  // the frame loop does, when destroyed objects are gone

    // The folder that all paths start from.
    static void SetRoot(std::string folder);
    static const std::string& Root();

    // How a kind of file becomes an asset. Each part of the engine registers its own, for the extension (".png") and
    // the class that it makes; the content check goes through the same list. `part` is what follows the colon, or
    // empty. Errors in the file are raised, with the field or line in the message. None means that the file belongs to
    // another one.
    using Loader = std::function<std::shared_ptr<Asset>(const std::string& file, const std::string& part)>;
    static bool RegisterLoader(std::string extension, const Class& (*assetClass)(), Loader loader);

    // All that the loaders of one extension make of a file, for checks.
    static std::vector<std::shared_ptr<Asset>> LoadAll(std::string_view path, std::string_view extension);

private:
    static std::shared_ptr<Asset> LoadWith(size_t loader, std::string_view path);
};

}  // namespace Engine

#include "engine/scene/SceneObject.h"

namespace Engine {

template <class T>
const T* Resources::LoadTemplate(std::string_view path) {
    const std::shared_ptr<Template> found = Load<Template>(path);
    return found ? found->Root().template Get<T>() : nullptr;
}

}  // namespace Engine
