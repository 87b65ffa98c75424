#pragma once
#include "engine/json/Json.h"
#include "engine/json/ValueReader.h"
#include "engine/resources/ContentProblem.h"

namespace Engine {

class Component;
class SceneObject;
class Template;

// Builds the object tree that a template file describes. First come all objects and components, then their fields,
// because these may point to any of them. Faults are reported; the rest of the tree is there.
class TemplateReader {
public:
    explicit TemplateReader(std::string file);  // below the content folder
    std::shared_ptr<Template> Read(Json description);

    // Lets a reference point to the root of another template, or a component there: {template: Prefabs/Vfx/Smoke}.
    // Returns what is wrong, or nothing.
    static std::string PointIntoTemplate(const ValueType& type, void* reference, const Json& json);

private:
    struct WaitingFields {
        Component* component;
        Json fields;
    };

    SceneObject& Build(Json& description, SceneObject* parent);
    SceneObject& CreateRoot(const Json& description, SceneObject* parent);
    void Apply(SceneObject& object, Json& description, bool isCopy);
    void AddComponents(SceneObject& object, Json& descriptions);
    void AddChildren(SceneObject& object, Json& descriptions, bool isCopy);
    template <class T, class Setter>
    void ReadPart(const SceneObject& object, const Json& description, const char* name, Setter set);
    void ReadFields(WaitingFields& waiting);
    std::string ReadReference(const ValueType& type, void* reference, const Json& json);
    void Report(const SceneObject* object, std::string field, std::string message);

    std::string file;
    ValueReader reader;
    SceneObject* root = nullptr;
    std::vector<WaitingFields> waiting;
};

}  // namespace Engine
