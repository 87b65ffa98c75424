// The kinds of content files that need no other part of the engine: texts, and what people write in YAML.
#include "engine/json/Json.h"
#include "engine/resources/PlayerSettings.h"
#include "engine/resources/Resources.h"
#include "engine/resources/TemplateReader.h"
#include "engine/resources/TextAsset.h"
#include "engine/resources/YamlFiles.h"
#include "engine/storage/Files.h"

#include <filesystem>

namespace Engine {

namespace {

// A YAML file beside a picture of the same name tells how to use the picture, and is no asset of its own.
bool BelongsToPicture(std::filesystem::path file) {
    return Files::Exists(file.replace_extension(".png")) || Files::Exists(file.replace_extension(".jpg"));
}

// Without a `class` it is a template.
std::shared_ptr<Asset> LoadYaml(const std::string& file, const std::string&) {
    if (BelongsToPicture(file)) return nullptr;
    Json description = YamlFiles::Read(file);
    const std::string fileInContent = std::filesystem::path(file).lexically_relative(Resources::Root()).string();
    if (!description.is_object()) throw FormatError("A `class` with its fields or an object is wanted.");
    if (!description.contains("class")) return TemplateReader(fileInContent).Read(std::move(description));

    ValueReader reader;
    reader.reportsUnknownMembers = true;
    reader.readReference = &TemplateReader::PointIntoTemplate;
    std::shared_ptr<Asset> asset = reader.ReadAsset(ClassOf<Asset>(), description);
    for (ValueReader::Problem& problem : reader.TakeProblems()) {
        ContentProblem::Report({fileInContent, "", std::move(problem.field), std::move(problem.message)});
    }
    if (asset) ApplyPlayerSettings(*asset, std::filesystem::path(file).stem(), description);
    return asset;
}

std::shared_ptr<Asset> LoadText(const std::string& file, const std::string&) {
    return std::make_shared<TextAsset>(Files::ReadText(file));
}

[[maybe_unused]] const bool areRegistered = Resources::RegisterLoader(".yaml", &ClassOf<Asset>, &LoadYaml) &&
                                            Resources::RegisterLoader(".txt", &ClassOf<TextAsset>, &LoadText) &&
                                            Resources::RegisterLoader(".json", &ClassOf<TextAsset>, &LoadText) &&
                                            Resources::RegisterLoader(".csv", &ClassOf<TextAsset>, &LoadText);

}  // namespace

}  // namespace Engine
