#pragma once
#include <map>
#include <memory>
#include <string>

namespace Engine {
class Picture;
class Template;
}  // namespace Engine

namespace Tambrel {

// Keeps templates loaded, also while nobody uses them.
class TemplatePool {
public:
    std::shared_ptr<Engine::Template> TryGet(const std::string& path) const;         // null when it has none
    bool TryAdd(const std::string& path, std::shared_ptr<Engine::Template> loaded);  // false when it has one
    void UnloadAll();

private:
    std::map<std::string, std::shared_ptr<Engine::Template>> pool;
};

// What all loaders have in common. A path without content gives null.
class AssetServiceBase {
public:
    static const std::string& TemplatesRoot();
    static const std::string& TexturesRoot();

    std::shared_ptr<Engine::Template> LoadTemplate(const std::string& path) const;
    std::shared_ptr<Engine::Picture> LoadSprite(const std::string& path) const;

protected:
    AssetServiceBase(TemplatePool* pool = nullptr) : pool(pool) {}

private:
    TemplatePool* pool;
};

}  // namespace Tambrel
