#include "engine/resources/ContentProblem.h"

#include "engine/core/Log.h"

#include <utility>

namespace Engine {

static ContentProblemCollector* collector = nullptr;

ContentProblemCollector::ContentProblemCollector() : outer(std::exchange(collector, this)) {}
ContentProblemCollector::~ContentProblemCollector() { collector = outer; }

std::string ContentProblem::ToText() const {
    std::string text = file;
    if (!object.empty()) text += ", " + object;
    if (!field.empty()) text += ", " + field;
    return text + ": " + message;
}

void ContentProblem::Report(ContentProblem problem) {
    if (collector) collector->problems.push_back(std::move(problem));
    else Log::Error(problem.ToText());
}

}  // namespace Engine
