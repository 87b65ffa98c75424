#pragma once
#include <string>
#include <vector>

namespace Engine {

// Something wrong in a content file, told so that whoever edits it finds the place.
struct ContentProblem {
    std::string file;    // below the content folder: "Prefabs/Gui/Toast.yaml"
    std::string object;  // its path in the template; empty for other assets
    std::string field;   // "Cannon.reloadSeconds"; empty when it isn't about one
    std::string message;

    std::string ToText() const;

    // Goes to the log as an error, or to whoever collects problems at the moment.
    static void Report(ContentProblem problem);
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
