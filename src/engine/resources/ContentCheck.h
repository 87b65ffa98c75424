#pragma once
#include "engine/resources/Asset.h"
#include "engine/resources/ContentProblem.h"

#include <functional>

namespace Engine {

// Loads every file of the content folder and tells all that is wrong: unknown classes and fields, values that can't be
// read, references and assets that lead nowhere, and what the rules of other parts of the engine find.
class ContentCheck {
public:
    static std::vector<ContentProblem> Run();

    // Looks at each asset once it is loaded. Templates come as templates, so a rule can walk over their objects.
    // `report` takes the object's path, the field and what is wrong.
    //
    //     static const bool isAdded = ContentCheck::AddRule([](const Asset& asset, const auto& report) {...});
    using Report = std::function<void(std::string object, std::string field, std::string message)>;
    using Rule = std::function<void(const Asset& asset, const Report& report)>;
    static bool AddRule(Rule rule);

    // For a rule that code relies on, and that is quick and loads nothing: the programs ask it too, of each file that
    // they load, so that a slip is told before it does harm.
    static bool AddVitalRule(Rule rule);
    static void AskVitalRulesFromNowOn();
    static void AskVitalRules(const Asset& asset, const std::string& fileInContent);  // `Resources` does
    static std::vector<ContentProblem> FindVitalFaults(const Asset& asset);           // without reporting them
};

}  // namespace Engine
