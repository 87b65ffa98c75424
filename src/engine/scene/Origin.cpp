#include "engine/scene/Origin.h"

#include "engine/scene/SceneObject.h"

#include <unordered_set>
#include <vector>

namespace Engine {

namespace {

struct OriginTable {
    struct Entry {
        int64_t object = 0;
        const std::string* files = nullptr;
    };
    std::vector<Entry> entries;  // by the objects' handle slots, which new ones take over: it doesn't grow with time
    std::unordered_set<std::string> texts;

    static size_t SlotOf(const SceneObject& object) { return static_cast<uint32_t>(object.InstanceId()); }

    const std::string* Find(const SceneObject& object) const {
        const size_t slot = SlotOf(object);
        return slot < entries.size() && entries[slot].object == object.InstanceId() ? entries[slot].files : nullptr;
    }

    void Set(const SceneObject& object, const std::string* files) {
        const size_t slot = SlotOf(object);
        if (slot >= entries.size()) entries.resize(slot + 1);
        entries[slot] = {object.InstanceId(), files};
    }
};
OriginTable origins;

}  // namespace

void Origin::Add(const SceneObject& object, const std::string& file) {
    const std::string* earlier = origins.Find(object);
    origins.Set(object, &*origins.texts.insert(earlier ? file + " or " + *earlier : file).first);
}

void Origin::Inherit(const SceneObject& copy, const SceneObject& original) {
    if (const std::string* files = origins.Find(original)) origins.Set(copy, files);
}

std::string Origin::Of(const SceneObject& object) {
    for (const Transform* level = &object.Pose(); level; level = level->Parent()) {
        if (const std::string* files = origins.Find(level->Owner())) return *files;
    }
    return {};
}

}  // namespace Engine
