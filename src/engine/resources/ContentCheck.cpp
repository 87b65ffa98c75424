#include "engine/resources/ContentCheck.h"

#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"

#include <filesystem>

namespace Engine {

// Filled while static variables are made, in any order.
static std::vector<ContentCheck::Rule>& Rules() {
    static auto* rules = new std::vector<ContentCheck::Rule>;
    return *rules;
}

bool ContentCheck::AddRule(Rule rule) {
    Rules().push_back(std::move(rule));
    return true;
}

std::vector<ContentProblem> ContentCheck::Run() {
    ContentProblemCollector collector;
    for (const std::string& name : Class::DoubledNames()) {
        ContentProblem::Report({name, "", "", "More than one class has this name."});
    }
    for (const std::string& name : Enumeration::DoubledNames()) {
        ContentProblem::Report({name, "", "", "More than one enumeration has this name."});
    }
    Resources::UnloadAll();  // faults are told only when a file is loaded
    for (const std::string& file : Files::FilesBelow(Resources::Root())) {
        const std::filesystem::path inContent = std::filesystem::path(file).lexically_relative(Resources::Root());
        const std::string path = std::filesystem::path(inContent).replace_extension().string();
        for (const std::shared_ptr<Asset>& asset : Resources::LoadAll(path, inContent.extension().string())) {
            for (const Rule& rule : Rules()) {
                rule(*asset, [&](std::string object, std::string field, std::string message) {
                    ContentProblem::Report(
                        {inContent.string(), std::move(object), std::move(field), std::move(message)});
                });
            }
        }
    }
    return std::move(collector.problems);
}

}  // namespace Engine
