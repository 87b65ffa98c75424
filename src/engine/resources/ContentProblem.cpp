/*
 * Decides where a content fault goes: to the innermost collector, or else to the log and the
 * innermost load. Collectors and loads each form a stack through their `outer` pointers, so they
 * must end in the reverse order of their making.
 */
#include "engine/resources/ContentProblem.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"

#include <utility>

namespace Engine {

static ContentProblemCollector* collector = nullptr;
static ContentLoad* innermostLoad = nullptr;
static std::function<void(const ContentProblem&)> endOfProgram;

ContentProblemCollector::ContentProblemCollector() : outer(std::exchange(collector, this)) {}
ContentProblemCollector::~ContentProblemCollector() { collector = outer; }

std::string ContentProblem::ToText() const {
    std::string text = file;
    if (!object.empty()) text += ", " + object;
    if (!field.empty()) text += ", " + field;
    // Empty parts are left out, as in "Prefabs/Gui/Toast.yaml, Cannon.reloadSeconds: message".
    return text + ": " + message;
}

void ContentProblem::Report(ContentProblem problem) {
    // A collected fault doesn't mark the load as broken, so `EndIfBroken` lets a check go on.
    if (collector) return collector->problems.push_back(std::move(problem));
    Log::Error(problem.ToText());
    // Later faults are logged, but only the first is kept.
    if (innermostLoad && !innermostLoad->first) innermostLoad->first = std::move(problem);
}

void ContentProblem::Raise(const ContentProblem& problem) {
    if (endOfProgram) {
        Log::Error(problem.ToText());
        endOfProgram(problem);
    }
    // Reached when no end was named, or when it returned.
    throw InvalidOperation(problem.ToText());
}

void ContentProblem::WhenContentIsBroken(std::function<void(const ContentProblem&)> end) {
    endOfProgram = std::move(end);
}

ContentLoad::ContentLoad() : outer(std::exchange(innermostLoad, this)) {}
ContentLoad::~ContentLoad() { innermostLoad = outer; }

void ContentLoad::EndIfBroken() const {
    if (first && endOfProgram) endOfProgram(*first);
}

}  // namespace Engine
