/*
 * Holds the rules that look for mistakes in loaded assets, and runs them over the whole content
 * folder. Rules are added at start-up to one list, and vital ones to a second list as well. `Run`
 * loads every file and asks the full list, while `AskVitalRules` asks the short one for a single
 * asset. Faults travel through `ContentProblem::Report`, so a collector on the stack catches them.
 */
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

static std::vector<ContentCheck::Rule>& VitalRules() {
    static auto* rules = new std::vector<ContentCheck::Rule>;
    return *rules;
}
static bool areVitalRulesAsked = false;

static void Ask(const std::vector<ContentCheck::Rule>& rules, const Asset& asset, const std::string& file) {
    for (const ContentCheck::Rule& rule : rules) {
        // The rule names only the object, field and message; the file is added here.
        rule(asset, [&](std::string object, std::string field, std::string message) {
            ContentProblem::Report({file, std::move(object), std::move(field), std::move(message)});
        });
    }
}

bool ContentCheck::AddVitalRule(Rule rule) {
    // Copied here because the next line moves it into the full list, where `Run` finds it too.
    VitalRules().push_back(rule);
    return AddRule(std::move(rule));
}

void ContentCheck::AskVitalRulesFromNowOn() { areVitalRulesAsked = true; }

void ContentCheck::AskVitalRules(const Asset& asset, const std::string& fileInContent) {
    // Does nothing until `AskVitalRulesFromNowOn` was called.
    if (areVitalRulesAsked) Ask(VitalRules(), asset, fileInContent);
}

std::vector<ContentProblem> ContentCheck::FindVitalFaults(const Asset& asset) {
    ContentProblemCollector collector;
    Ask(VitalRules(), asset, "");
    // A member isn't moved out by a plain `return`, hence the explicit move.
    return std::move(collector.problems);
}

bool ContentCheck::AddRule(Rule rule) {
    Rules().push_back(std::move(rule));
    return true;
}

std::vector<ContentProblem> ContentCheck::Run() {
    // Must exist before anything is loaded, as loaders report their faults while they read.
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
        // Root "content" and file "content/Prefabs/Gui/Toast.yaml" give the path
        // "Prefabs/Gui/Toast" and the extension ".yaml".
        const std::string path = std::filesystem::path(inContent).replace_extension().string();
        for (const std::shared_ptr<Asset>& asset : Resources::LoadAll(path, inContent.extension().string())) {
            Ask(Rules(), *asset, inContent.string());
        }
    }
    return std::move(collector.problems);
}

}  // namespace Engine
