#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace Engine {

class Asset;

// Something wrong in a content file, told so that whoever edits it finds the place.
struct ContentProblem {
    std::string file;    // below the content folder: "Prefabs/Gui/Toast.yaml"
    std::string object;  // its path in the template; empty for other assets
    std::string field;   // "Cannon.reloadSeconds"; empty when it isn't about one
    std::string message;

    std::string ToText() const;

    // Goes to the log as an error, or to whoever collects problems at the moment.
    static void Report(ContentProblem problem);

    // For a fault that shows only when the content is used: a file that isn't there, a field that was left out.
    // It ends the program as one in a file does, and is an error for checks and tests.
    [[noreturn]] static void Raise(const ContentProblem& problem);

    // Code trusts its content: a model that a template names is there, a reference leads somewhere. So a program that
    // people run doesn't go on with a file that has faults. It names here how it ends instead, and `Resources` calls
    // that with the first fault, before anybody gets the asset. Only for pictures and sounds a blank can stand in.
    // Checks and tests name nothing, and get what could be read.
    static void WhenContentIsBroken(std::function<void(const ContentProblem&)> end);
};

// Stands around the loading of one file: see `ContentProblem::WhenContentIsBroken`.
class ContentLoad {
public:
    ContentLoad();
    ~ContentLoad();
    ContentLoad(const ContentLoad&) = delete;
    ContentLoad& operator=(const ContentLoad&) = delete;

    bool IsBroken() const { return first.has_value(); }
    void EndIfBroken() const;

private:
    friend struct ContentProblem;
    std::optional<ContentProblem> first;
    ContentLoad* outer;
};

// A loader raises this for a file that can't be read, when a blank will do in its place.
struct BlankInstead {
    std::string fault;
    std::shared_ptr<Asset> blank;
};

// Collects problems while it lives, instead of the log. The innermost one gets them.
class ContentProblemCollector {
public:
    ContentProblemCollector();
    ~ContentProblemCollector();
    ContentProblemCollector(const ContentProblemCollector&) = delete;
    ContentProblemCollector& operator=(const ContentProblemCollector&) = delete;

    std::vector<ContentProblem> problems;

private:
    ContentProblemCollector* outer;
};

}  // namespace Engine
