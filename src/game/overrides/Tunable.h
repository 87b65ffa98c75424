#pragma once
#include <functional>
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
    // For a widget's change handler.
    auto Setter() {
        return [this](T newValue) { Set(std::move(newValue)); };
    }

private:
    T value;
    std::function<void()> changed;
};

}  // namespace Tambrel::Ua
