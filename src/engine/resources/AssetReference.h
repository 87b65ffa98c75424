#pragma once
#include "engine/resources/Resources.h"
#include "engine/tasks/MainThread.h"
#include "engine/tasks/Task.h"

namespace Engine {

// An asset that is named now and loaded only when it is needed. As a described field it is written as the asset's path.
//
//     music.Load().WhenOver([this] { Play(music.Loaded()); });
template <class T>
class AssetReference {
public:
    AssetReference() = default;
    explicit AssetReference(std::string path) : path(std::move(path)) {}

    const std::string& Path() const { return path; }
    bool IsSet() const { return !path.empty(); }

    // Loads in the next frame, on the main thread. The task gives none when there is no such asset. While it runs, and
    // until the asset is released, the same task comes back.
    Task<std::shared_ptr<T>> Load() {
        if (!loading) {
            const TaskSource<std::shared_ptr<T>> source;
            loading = source.Task();
            MainThread::Post([source, path = path] { source.TrySet(Resources::Load<T>(path)); });
        }
        return *loading;
    }

    // None before it was loaded and after it was released.
    std::shared_ptr<T> Loaded() const {
        return loading && loading->Status() == TaskStatus::Done ? loading->Result() : nullptr;
    }

    // Others who use the asset keep it.
    void Release() {
        if (std::exchange(loading, std::nullopt)) Resources::Unload(path);
    }

    std::string ToText() const { return path; }
    static std::optional<AssetReference> Parse(std::string_view path) { return AssetReference(std::string(path)); }
    static const Class& AssetClass() { return ClassOf<T>(); }

private:
    std::string path;
    std::optional<Task<std::shared_ptr<T>>> loading;
};

}  // namespace Engine
