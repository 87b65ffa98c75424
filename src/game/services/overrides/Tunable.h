#pragma once
#include <functional>
#include <optional>
#include <utility>

namespace Tambrel::Ua {

// A value that a developer can change while the game runs.
template <class T>
class Tunable {
public:
    // `changed` is called after every change.
    explicit Tunable(T value, std::function<void()> changed = {})
        : value(std::move(value)), changed(std::move(changed)) {}

    const T& Get() const { return value; }
    void Set(T newValue) {
        value = std::move(newValue);
        if (changed) changed();
    }

private:
    T value;
    std::function<void()> changed;
};

// The same with a switch: only while that is on does the value replace the game's own.
template <class T>
class TumblerCombo {
public:
    explicit TumblerCombo(T value, std::function<void()> changed = {})
        : isCustomValueEnabled(false, changed), customValue(std::move(value), std::move(changed)) {}

    Tunable<bool> isCustomValueEnabled;
    Tunable<T> customValue;

    std::optional<T> TryGetUaValue() const {
        return isCustomValueEnabled.Get() ? std::optional(customValue.Get()) : std::nullopt;
    }
};

}  // namespace Tambrel::Ua
