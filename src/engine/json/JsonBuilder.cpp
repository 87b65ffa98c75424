/*
 * Builds a document from the parser's events with a stack of unfinished objects and lists: Begin
 * pushes one, Add fills the innermost, End closes it.
 */
#include "engine/json/JsonBuilder.h"

namespace Engine {

Json ObjectOf(JsonMembers members) {
    Json::object_t object;
    object.reserve(members.Count());
    for (auto& [name, value] : members) object.emplace_back(std::move(name), std::move(value));
    return Json(std::move(object));
}

bool JsonBuilder::key(std::string& name) {
    unfinished.back().nextName = name;
    return true;
}

bool JsonBuilder::Add(Json value) {
    if (unfinished.empty()) document = std::move(value);
    else if (Unfinished& around = unfinished.back(); around.isObject)
        around.members[around.nextName] = std::move(value);
    else around.elements.push_back(std::move(value));
    return true;
}

bool JsonBuilder::Begin(bool isObject) {
    unfinished.emplace_back().isObject = isObject;
    return true;
}

bool JsonBuilder::End() {
    // It must leave the stack before Add runs, so that it lands in the container around it or, as
    // the outermost, becomes the document.
    Unfinished finished = std::move(unfinished.back());
    unfinished.pop_back();
    return Add(finished.isObject ? ObjectOf(std::move(finished.members)) : Json(std::move(finished.elements)));
}

}  // namespace Engine
