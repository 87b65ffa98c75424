/*
 * Reads parameters and transition conditions from text, writes them back, and tests one part of a
 * condition against a current value. All kinds are kept as an int, a set trigger or a true bool
 * being 1, so the same comparisons serve for each. Text that doesn't parse gives nullopt, not a
 * partial result.
 */
#include "engine/animation/AnimatorCondition.h"

#include "engine/core/Text.h"

namespace Engine {

std::optional<AnimatorParameter> AnimatorParameter::Parse(std::string_view text) {
    if (EqualsIgnoringCase(text, "trigger")) return AnimatorParameter{Kind::Trigger, 0};
    // Unlike "trigger", these must be in small letters: "True" gives nullopt.
    if (text == "true" || text == "false") return AnimatorParameter{Kind::Bool, text == "true"};
    const std::optional<int64_t> number = ParseInteger(text);
    if (!number) return std::nullopt;
    return AnimatorParameter{Kind::Integer, static_cast<int>(*number)};
}

std::string AnimatorParameter::ToText() const {
    if (kind == Kind::Trigger) return "trigger";
    if (kind == Kind::Bool) return start ? "true" : "false";
    return std::to_string(start);
}

// "Level > 2 and IsOpen" becomes Level More 2 and IsOpen Different 0. Signs need spaces around
// them, so "Level >2" gives nullopt. Blank text gives no parts, which makes a transition wait for
// the end of its clip.
std::optional<AnimatorCondition> AnimatorCondition::Parse(std::string_view text) {
    std::vector<std::string> words = Split(text, ' ');
    std::erase(words, "");
    AnimatorCondition condition;
    for (size_t i = 0; i < words.size();) {
        if (i > 0 && words[i++] != "and") return std::nullopt;
        const bool isNot = i < words.size() && words[i] == "not";
        if (isNot) ++i;
        if (i >= words.size()) return std::nullopt;
        Part part{words[i++], isNot ? Part::Is::Equal : Part::Is::Different, 0};

        if (!isNot && i + 1 < words.size() && words[i] != "and") {
            // "<>" is found too, as a piece of the three signs, hence the test for a single
            // letter.
            const size_t sign = std::string_view("=<>").find(words[i]);
            const std::optional<int64_t> value = ParseInteger(words[i + 1]);
            if (sign == std::string_view::npos || words[i].size() != 1 || !value) return std::nullopt;
            part.is = sign == 0 ? Part::Is::Equal : sign == 1 ? Part::Is::Less : Part::Is::More;
            part.value = static_cast<int>(*value);
            i += 2;
        }
        condition.parts.push_back(std::move(part));
    }
    return condition;
}

std::string AnimatorCondition::ToText() const {
    std::vector<std::string> texts;
    for (const Part& part : parts) {
        // "not IsOpen" comes back as "IsOpen = 0", which parses to the same part.
        const char* sign = part.is == Part::Is::Equal ? " = " : part.is == Part::Is::Less ? " < " : " > ";
        if (part.is == Part::Is::Different) texts.push_back(part.parameter);
        else texts.push_back(part.parameter + sign + std::to_string(part.value));
    }
    return Join(texts, " and ");
}

bool AnimatorCondition::Part::Holds(int current) const {
    switch (is) {
        case Is::Equal: return current == value;
        case Is::Different: return current != value;
        case Is::Less: return current < value;
        case Is::More: return current > value;
    }
    return false;
}

}  // namespace Engine
