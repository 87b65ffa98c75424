#include "engine/resources/TemplateReader.h"

#include "engine/json/Json.h"
#include "engine/resources/Resources.h"
#include "engine/scene/Origin.h"
#include "engine/scene/TreeCopy.h"

#include <filesystem>

namespace Engine {

namespace {

// Templates may point to each other. One whose objects are there already can be pointed to while its fields are read.
struct UnfinishedTemplate {
    std::string path;
    Template* result;
};
std::vector<UnfinishedTemplate> unfinished;

std::string TextAt(const Json& description, const char* name) {
    if (!description.is_object()) return {};
    const auto member = description.find(name);
    if (member == description.end()) return {};
    return member->is_string() ? member->get<std::string>() : PrintJson(*member);
}

// A component without fields may be just its class's name.
std::string ClassNameIn(const Json& description) {
    return description.is_string() ? description.get<std::string>() : TextAt(description, "class");
}

const Class* ComponentClassOf(const Json& description) {
    const Class* found = Class::Find(ClassNameIn(description));
    return found && found->Is(ClassOf<Component>()) && !found->IsAbstract() ? found : nullptr;
}

// Writing to the reference tells whether an object is of the wanted kind: the object itself or one of its components.
std::string PointTo(const ValueType& type, void* reference, const SceneObject& object, const std::string& path) {
    if (type.setObject(reference, const_cast<SceneObject*>(&object))) return {};
    // A field that takes any component means the first that was written, not the pose that every object has.
    const bool skipsPose = &type.record() == &ClassOf<Component>() && object.Components().size() > 1;
    for (Component* component : object.Components()) {
        if (skipsPose && component == &object.Pose()) continue;
        if (type.setObject(reference, component)) return {};
    }
    return "\"" + path + "\" has no " + type.record().Name() + ".";
}

}  // namespace

TemplateReader::TemplateReader(std::string file) : file(std::move(file)) {
    reader.reportsUnknownMembers = true;
    reader.readReference = [this](const ValueType& type, void* reference, const Json& json) {
        return ReadReference(type, reference, json);
    };
}

std::shared_ptr<Template> TemplateReader::Read(Json description) {
    root = &Build(description, nullptr);
    const auto result = std::make_shared<Template>(*root);
    unfinished.push_back({std::filesystem::path(file).replace_extension().string(), result.get()});
    const std::shared_ptr<void> whenRead(nullptr, [](void*) { unfinished.pop_back(); });  // also after an error
    for (WaitingFields& fields : waiting) ReadFields(fields);
    return result;
}

SceneObject& TemplateReader::Build(Json& description, SceneObject* parent) {
    SceneObject& object = CreateRoot(description, parent);
    if (!root) root = &object;
    if (parent) TreeCopy::AttachDetached(object, *parent);
    if (description.is_object()) Apply(object, description, description.contains("template"));
    else Report(&object, "", "An object is described by its fields.");
    return object;
}

// The object itself: a copy of another template's, or an empty one that stands on the right kind of pose.
SceneObject& TemplateReader::CreateRoot(const Json& description, SceneObject* parent) {
    std::string name = TextAt(description, "name");
    if (const std::string path = TextAt(description, "template"); !path.empty()) {
        if (const auto original = Resources::Load<Template>(path)) {
            SceneObject& copy = TreeCopy::Copy(original->Root());
            if (!name.empty()) copy.SetName(std::move(name));
            return copy;
        }
        Report(parent, "template", "There is no template \"" + path + "\".");
    }
    if (name.empty()) {
        name = std::filesystem::path(file).stem().string();
        if (parent) Report(parent, "children", "A child has no name.");
    }

    const Class* pose = &ClassOf<Transform>();
    if (description.is_object() && description.contains("components")) {
        for (const Json& component : description["components"]) {
            const Class* found = ComponentClassOf(component);
            if (found && found->Is(*pose)) pose = found;
        }
    }
    SceneObject& object = TreeCopy::CreateDetached(std::move(name), *pose);
    if (parent) object.SetLayer(parent->Layer());
    return object;
}

void TemplateReader::Apply(SceneObject& object, Json& description, bool isCopy) {
    Origin::Add(object, file);
    Transform& pose = object.Pose();
    ReadPart<bool>(object, description, "active", [&](bool active) { object.SetActive(active); });
    ReadPart<Layer>(object, description, "layer", [&](Layer layer) { object.SetLayer(layer, true); });
    ReadPart<Vector3>(object, description, "position", [&](const Vector3& at) { pose.SetLocalPosition(at); });
    ReadPart<Quaternion>(object, description, "rotation", [&](const Quaternion& turn) { pose.SetLocalRotation(turn); });
    ReadPart<Vector3>(object, description, "scale", [&](const Vector3& scale) { pose.SetLocalScale(scale); });

    for (auto& [name, value] : description.items()) {
        static constexpr std::string_view read[] = {"name",     "template", "active", "layer",
                                                    "position", "rotation", "scale"};
        if (name == "components") AddComponents(object, value);
        else if (name == "children") AddChildren(object, value, isCopy);
        else if (std::ranges::find(read, name) == std::end(read)) Report(&object, name, "An object has no such field.");
    }
}

template <class T, class Setter>
void TemplateReader::ReadPart(const SceneObject& object, const Json& description, const char* name, Setter set) {
    const auto part = description.find(name);
    if (part == description.end()) return;
    T value{};
    if (reader.ReadValue(*ValueTypeOf<T>(), &value, *part)) set(value);
    for (ValueReader::Problem& problem : reader.TakeProblems()) Report(&object, name, std::move(problem.message));
}

void TemplateReader::AddComponents(SceneObject& object, Json& descriptions) {
    // Those that a copied template brought along can be changed, each by one entry of its class.
    std::vector<Component*> present = object.Components();
    for (Json& description : descriptions) {
        const Class* type = ComponentClassOf(description);
        if (!type) {
            Report(&object, "components", "There is no component class \"" + ClassNameIn(description) + "\".");
            continue;
        }
        Component* component = nullptr;
        const auto isSame = [&](const Component* other) { return other && &other->GetClass() == type; };
        const auto known = std::ranges::find_if(present, isSame);
        if (known != present.end()) {
            component = std::exchange(*known, nullptr);
        } else if (type->Is(ClassOf<Transform>())) {
            Report(&object, type->Name(), "The object stands on a " + object.Pose().GetClass().Name() + " already.");
            continue;
        } else {
            component = &TreeCopy::AddDetached(object, *type);
        }

        if (!description.is_object()) description = Json::object();
        ReadPart<bool>(object, description, "enabled",
                       [&](bool enabled) { TreeCopy::SetComponentEnabled(*component, enabled); });
        description.erase("class");
        description.erase("enabled");
        waiting.push_back({component, std::move(description)});
    }
}

void TemplateReader::AddChildren(SceneObject& object, Json& descriptions, bool isCopy) {
    std::vector<Transform*> present;
    if (isCopy) present = object.Pose().Children();
    for (Json& description : descriptions) {
        const std::string name = TextAt(description, "name");
        const auto isSame = [&](const Transform* child) { return child && child->Name() == name; };
        const auto known = std::ranges::find_if(present, isSame);
        if (known != present.end() && !description.contains("template")) {
            Apply(std::exchange(*known, nullptr)->Owner(), description, true);
        } else {
            Build(description, &object);
        }
    }
}

void TemplateReader::ReadFields(WaitingFields& fields) {
    Component& component = *fields.component;
    // Fields are described from the start of the most derived object.
    reader.ReadFields(component.GetClass(), dynamic_cast<void*>(&component), fields.fields);
    for (ValueReader::Problem& problem : reader.TakeProblems()) {
        const std::string dot = problem.field.empty() ? "" : ".";
        Report(&component.Owner(), component.GetClass().Name() + dot + problem.field, std::move(problem.message));
    }
}

std::string TemplateReader::ReadReference(const ValueType& type, void* reference, const Json& json) {
    if (json.is_object()) return PointIntoTemplate(type, reference, json);
    const std::string path = json.is_string() ? json.get<std::string>() : PrintJson(json);
    const Transform* target = path == "." ? &root->Pose() : root->Pose().Find(path);
    if (!target) return "There is no object \"" + path + "\" in this template.";
    return PointTo(type, reference, target->Owner(), path);
}

std::string TemplateReader::PointIntoTemplate(const ValueType& type, void* reference, const Json& json) {
    const std::string path = TextAt(json, "template");
    if (path.empty()) return PrintJson(json) + " doesn't tell the template to point to.";
    const auto known = std::ranges::find(unfinished, path, &UnfinishedTemplate::path);
    Template* other = known != unfinished.end() ? known->result : Resources::Load<Template>(path).get();
    if (!other) return "There is no template \"" + path + "\".";
    other->StayLoaded();
    return PointTo(type, reference, other->Root(), path);
}

void TemplateReader::Report(const SceneObject* object, std::string field, std::string message) {
    ContentProblem::Report({file, object ? object->Path() : "", std::move(field), std::move(message)});
}

}  // namespace Engine
