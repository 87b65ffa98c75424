#include "engine/resources/Preloader.h"

#include "engine/drawing/Picture.h"
#include "engine/drawing/Renderer.h"
#include "engine/json/Json.h"
#include "engine/loop/Time.h"
#include "engine/resources/Resources.h"
#include "engine/resources/YamlFiles.h"
#include "engine/storage/Files.h"

#include <algorithm>
#include <ranges>
#include <set>

namespace Engine {

namespace {

int frameOfLastPreloading = -1;

// A field that only names content loads none.
bool IsOnlyText(const ValueType& type) {
    if (type.kind == ValueKind::List) return IsOnlyText(*type.element());
    return type.kind == ValueKind::Text || type.kind == ValueKind::WrittenAsText;
}

// Among them are paths of objects, which lead to no file.
void CollectPaths(const Json& description, std::set<std::string>& paths) {
    if (const auto* text = description.get_ptr<const std::string*>(); text && text->find('/') != std::string::npos) {
        paths.insert(*text);
    }
    if (!description.is_structured()) return;
    const auto name = description.find("class");
    const Class* type =
        name != description.end() && name->is_string() ? Class::Find(name->get<std::string>()) : nullptr;
    for (auto member = description.begin(); member != description.end(); ++member) {
        const Field* field = type ? type->FindField(member.key()) : nullptr;
        if (!field || !IsOnlyText(*field->type)) CollectPaths(*member, paths);
    }
}

bool MayBeContent(const std::string& path) {
    return Files::FolderExists(Resources::Root() + "/" + path.substr(0, path.find('/')));
}

}  // namespace

void Preloader::Load(const std::vector<std::string>& paths) {
    steps.clear();
    std::vector<std::shared_ptr<Asset>> present;
    for (const std::string& path : paths | std::views::reverse) {
        if (Resources::IsLoaded(path)) present.push_back(Resources::Load<Asset>(path));
        else steps.push_back({path});
    }
    held = std::move(present);
}

void Preloader::Step() {
    if (steps.empty() || std::exchange(frameOfLastPreloading, Time::FrameCount()) == Time::FrameCount()) return;
    constexpr int mostPictures = 3;  // workers do their work
    for (int pictures = 0; pictures < mostPictures && !steps.empty();) {
        const bool isNew = !Resources::IsLoaded(steps.back().path);
        if (isNew && PlanParts()) return;
        const std::string path = std::move(steps.back().path);
        steps.pop_back();
        const std::shared_ptr<Asset> asset = Resources::Load<Asset>(path);
        if (!asset) continue;
        held.push_back(asset);
        if (!isNew) continue;

        if (!dynamic_cast<const Picture*>(asset.get())) {
            if (preparesMeshes) Renderer::PrepareSoon(asset);
            return;
        }
        ++pictures;
    }
}

// Whether the next step had a file to look through.
bool Preloader::PlanParts() {
    if (std::exchange(steps.back().hasParts, true)) return false;
    const std::string file = Resources::Root() + "/" + steps.back().path + ".yaml";
    if (!Files::Exists(file)) return false;
    std::set<std::string> parts;  // in order, so that those of one model follow each other
    try {
        CollectPaths(YamlFiles::Read(file), parts);
    } catch (const Error&) {
        return false;  // loading it will tell
    }
    for (const std::string& part : parts) {
        if (!IsWaitingForParts(part) && (Resources::IsLoaded(part) || MayBeContent(part))) steps.push_back({part});
    }
    return true;
}

// Templates may point to each other.
bool Preloader::IsWaitingForParts(const std::string& path) const {
    return std::ranges::any_of(steps, [&](const PlannedStep& step) { return step.hasParts && step.path == path; });
}

}  // namespace Engine
