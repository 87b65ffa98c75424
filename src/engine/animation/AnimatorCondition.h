#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// The name of a parameter, hashed once: `static constexpr AnimatorName show = "Show";`
class AnimatorName {
public:
    constexpr AnimatorName(std::string_view name) {
        for (const char letter : name) hash = (hash ^ static_cast<unsigned char>(letter)) * 1099511628211u;
    }
    constexpr AnimatorName(const char* name) : AnimatorName(std::string_view(name)) {}
    AnimatorName(const std::string& name) : AnimatorName(std::string_view(name)) {}

    constexpr bool operator==(const AnimatorName&) const = default;

private:
    uint64_t hash = 14695981039346656037u;
};

// What game code sets on an animator: a trigger, which the transition that it sets off takes back, a yes or no, or a
// whole number. Written as "trigger" or as the value it starts with.
struct AnimatorParameter {
    enum class Kind { Trigger, Bool, Integer };

    static std::optional<AnimatorParameter> Parse(std::string_view text);
    std::string ToText() const;

    Kind kind = Kind::Trigger;
    int start = 0;
};

// When a transition may happen: "Show", "not IsOpen", "Level = 2", "Level > 2 and IsOpen".
struct AnimatorCondition {
    static std::optional<AnimatorCondition> Parse(std::string_view text);
    std::string ToText() const;

    struct Part {
        enum class Is { Equal, Different, Less, More };
        std::string parameter;
        Is is = Is::Different;
        int value = 0;
        AnimatorName name = parameter;

        bool Holds(int current) const;
    };
    std::vector<Part> parts;  // all must hold
};

}  // namespace Engine
