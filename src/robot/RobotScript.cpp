#include "robot/RobotScript.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"

#include <optional>

namespace Tambrel {

namespace {

using Words = std::vector<std::string>;
using Kind = RobotStep::Kind;

// Words between spaces; quotes keep several together, '#' starts a comment.
Words SplitLine(std::string_view line) {
    Words words;
    bool isQuoted = false, isInWord = false;
    for (const char c : line) {
        if (c == '"') {
            isQuoted = !isQuoted;
            if (!isInWord) words.emplace_back();
            isInWord = true;
        } else if (!isQuoted && c == '#') {
            break;
        } else if (!isQuoted && (c == ' ' || c == '\t' || c == '\r')) {
            isInWord = false;
        } else {
            if (!isInWord) words.emplace_back();
            isInWord = true;
            words.back() += c;
        }
    }
    return words;
}

// Takes words from the front, so what is left over tells of a mistake.
class Reader {
public:
    explicit Reader(const Words& words) : words(words) {}

    bool IsAtEnd() const { return next == words.size(); }
    bool Accept(std::string_view word) {
        if (IsAtEnd() || words[next] != word) return false;
        ++next;
        return true;
    }
    std::string Text() {
        if (IsAtEnd()) throw Engine::FormatError("something is missing at the end");
        return words[next++];
    }
    std::optional<float> NumberIfAny() {
        const auto number = IsAtEnd() ? std::nullopt : Engine::ParseNumber(words[next]);
        if (!number) return std::nullopt;
        ++next;
        return static_cast<float>(*number);
    }
    float Number() {
        if (const auto number = NumberIfAny()) return *number;
        throw Engine::FormatError("a number is missing");
    }
    RobotTarget Target() {
        if (const auto x = NumberIfAny()) return {{*x, Number()}, {}};
        return {{}, Text()};
    }

private:
    const Words& words;
    size_t next = 0;
};

Engine::Reachability ReadNetwork(Reader& words) {
    if (words.Accept("off")) return Engine::Reachability::None;
    if (words.Accept("carrier")) return Engine::Reachability::Carrier;
    if (words.Accept("wifi")) return Engine::Reachability::LocalNetwork;
    throw Engine::FormatError("the network is off, carrier or wifi");
}

RobotStep ReadStep(Reader& words) {
    const std::string verb = words.Text();
    if (verb == "press") return {.kind = Kind::Press, .target = words.Target()};
    if (verb == "tap") return {.kind = Kind::Tap, .target = words.Target()};
    if (verb == "click") return {.kind = Kind::Click, .text = words.Text()};
    if (verb == "state") return {.kind = Kind::State, .text = words.Text()};
    if (verb == "restart") return {.kind = Kind::Restart};
    if (verb == "type") return {.kind = Kind::Type, .text = words.Text()};
    if (verb == "key") {
        const auto key = Engine::ParseEnum<Engine::Key>(words.Text());
        if (!key) throw Engine::FormatError("there is no such key");
        return {.kind = Kind::Key, .key = *key};
    }
    if (verb == "skill") {
        const auto skill = Engine::ParseEnum<RobotSkill>(words.Text());
        if (!skill) throw Engine::FormatError("there is no such skill");
        return {.kind = Kind::Skill, .skill = *skill};
    }
    if (verb == "release") return {.kind = Kind::Release};
    if (verb == "levels") return {.kind = Kind::Levels, .count = static_cast<int>(words.Number())};
    if (verb == "play" && words.Accept("until")) {
        RobotStep step{.kind = Kind::PlayUntil, .text = words.Text()};
        step.count = static_cast<int>(words.NumberIfAny().value_or(10.0f));
        return step;
    }
    if (verb == "play" && words.Accept("for") && words.Accept("pictures")) {
        return {.kind = Kind::PlayForPictures, .count = static_cast<int>(words.Number())};
    }
    if (verb == "scene") return {.kind = Kind::Scene, .text = words.Text()};
    if (verb == "network") return {.kind = Kind::Network, .network = ReadNetwork(words)};
    if (verb == "background") return {.kind = Kind::Background};
    if (verb == "foreground") return {.kind = Kind::Foreground};
    if (verb == "answer") return {.kind = Kind::Answer, .text = words.Text()};
    if (verb == "set") return {.kind = Kind::Set, .text = words.Text(), .field = words.Text(), .value = words.Text()};
    if (verb == "ads") {
        const std::string who = words.Accept("by") ? words.Text() : "";
        if (who != "hand" && who != "themselves") throw Engine::FormatError("ads go by hand or by themselves");
        return {.kind = Kind::Ads, .isByHand = who == "hand"};
    }
    if (verb == "move") {
        RobotStep step{.kind = Kind::Move, .target = words.Target()};
        if (words.Accept("in")) step.seconds = words.Number();
        return step;
    }
    if (verb == "picture") {
        RobotStep step{.kind = Kind::Picture, .text = words.Text()};
        if (words.Accept("after")) {
            step.event = words.Text();
            step.seconds = words.NumberIfAny().value_or(0.0f);
        }
        return step;
    }
    if (verb == "wait") {
        if (!words.Accept("for")) return {.kind = Kind::Wait, .seconds = words.Number()};
        RobotStep step{.kind = Kind::WaitFor, .text = words.Text()};
        step.seconds = words.NumberIfAny().value_or(30.0f);
        return step;
    }
    throw Engine::FormatError("no step is called '" + verb + "'");
}

}  // namespace

std::vector<RobotStep> ReadRobotScript(std::string_view text) {
    std::vector<RobotStep> steps;
    int line = 0;
    for (const std::string& source : Engine::Split(text, '\n')) {
        ++line;
        const Words words = SplitLine(source);
        if (words.empty()) continue;
        try {
            Reader reader(words);
            steps.push_back(ReadStep(reader));
            steps.back().line = line;
            if (!reader.IsAtEnd()) throw Engine::FormatError("there is more than belongs to it");
        } catch (const Engine::FormatError& error) {
            throw Engine::FormatError("line " + std::to_string(line) + ": " + error.what() + " (" +
                                      Engine::Trim(source) + ")");
        }
    }
    return steps;
}

}  // namespace Tambrel
