#include "attractions/park/InitialRoots.h"

#include "engine/core/Text.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

bool NameEndsWith(const SceneObject& object, std::string_view ending) {
    const std::string_view name = object.Name();
    return name.size() >= ending.size() && EqualsIgnoringCase(name.substr(name.size() - ending.size()), ending);
}

void InitialRoots::Collect(const SceneObject& location) {
    if (NameEndsWith(location, "_initial")) {
        Root& root = roots.emplace_back(Root{&location.Pose(), {}});
        for (Transform* child : location.Pose().Children()) {
            if (child->Owner().IsActiveSelf()) {
                root.children.push_back({child, child->LocalPosition(), child->LocalScale()});
            }
        }
    }
    for (const Transform* child : location.Pose().Children()) Collect(child->Owner());
}

void InitialRoots::SetActive(bool active) {
    for (const Root& root : roots) root.pose->Owner().SetActive(active);
}

Sequence InitialRoots::DropIn() {
    drop.Kill();
    drop = Tweens::Sequence();
    for (const Root& root : roots) {
        root.pose->Owner().SetActive(true);
        int dropped = 0;
        for (const auto& [pose, position, scale] : root.children) {
            if (!pose || !pose->Owner().IsActiveSelf()) continue;  // a look or a piece that the player hasn't got
            const float start = 0.1f * static_cast<float>(dropped++);
            pose->SetLocalPosition(position + Direction::Up * 20.0f);
            pose->SetLocalScale(scale);
            drop.Insert(start, Tweens::For(pose).LocalMoveTo(Axis::Y, position.y, 0.3f));
            drop.Insert(start + 0.2f, Tweens::For(pose).PunchScale({0, -0.4f * scale.y, 0}, 0.3f, 10, 1));
        }
    }
    return drop;
}

void InitialRoots::Rest() {
    drop.Kill();
    for (const Root& root : roots) {
        for (const auto& [pose, position, scale] : root.children) {
            if (!pose) continue;
            pose->SetLocalPosition(position);
            pose->SetLocalScale(scale);
        }
    }
}

}  // namespace Kit
