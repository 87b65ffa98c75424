#pragma once
#include "framework/state/CustomPrefs.h"
#include "framework/state/DataState.h"

namespace Tambrel {

// What the program remembers under dotted paths, such as "analytics.playtime_seconds": numbers, truths, texts, dates
// and described objects. A value is read from the preferences when first needed, and stays in memory.
//
//     auto& state = DataStateService::Instance();
//     state.Set("app.runs", state.Get("app.runs", 0) + 1);
//
// A path keeps the kind of value that it was first given; asking for another kind is an error. Main thread only.
class IDataStateService {
public:
    virtual ~IDataStateService() = default;

    // Texts are std::strings, whatever they are given as.
    template <class T>
    using Kind = std::conditional_t<std::is_convertible_v<T, std::string_view>, std::string, T>;

    template <class T>
    Kind<T> Get(const std::string& path, T fallback = {}) {
        if (const auto known = TryGet<Kind<T>>(path)) return *known;
        const Kind<T> loaded = Load<Kind<T>>(path, std::move(fallback));
        State().Set(path, loaded, Kind<T>());
        return TryGet<Kind<T>>(path).value_or(loaded);  // a listener may have set another one
    }
    // Only what is in memory.
    template <class T>
    std::optional<T> TryGet(const std::string& path) {
        const std::any* found = State().Find(path);
        if (!found) return std::nullopt;
        if (const T* value = std::any_cast<T>(found)) return *value;
        throw Engine::InvalidCast("The state " + path + " holds another kind of value.");
    }
    // With `writeToPrefs` false the value is forgotten when the program ends.
    template <class T>
    void Set(const std::string& path, T value, bool writeToPrefs = true) {
        TryGet<Kind<T>>(path);  // refuses another kind before anything has changed
        const Kind<T> kept = std::move(value);
        if (writeToPrefs) Store(path, kept);
        State().Set(path, kept, Kind<T>());
    }
    // Forgets the value for good, and all below it in memory. A path without a value keeps what is below.
    void Remove(const std::string& path) {
        CustomPrefs::DeleteKey(path);
        State().Remove(path);
    }

    // Hears the old and the new value whenever the path is set.
    template <class T>
    [[nodiscard]] Engine::Subscription AddListener(const std::string& path,
                                                   Engine::Delegate<const T&, const T&> listener) {
        return State().AddListener(path, [listener](const std::any& old, const std::any& now) {
            listener(std::any_cast<const T&>(old), std::any_cast<const T&>(now));
        });
    }

protected:
    virtual DataState& State() = 0;

private:
    template <class T>
    static T Load(const std::string& path, T fallback) {
        if constexpr (std::is_same_v<T, int>) return CustomPrefs::GetInt(path, fallback);
        else if constexpr (std::is_same_v<T, float>) return CustomPrefs::GetFloat(path, fallback);
        else if constexpr (std::is_same_v<T, bool>) return CustomPrefs::GetBool(path, fallback);
        else if constexpr (std::is_same_v<T, std::string>) return CustomPrefs::GetString(path, fallback);
        else if constexpr (std::is_same_v<T, Engine::DateTime>) return CustomPrefs::GetDateTime(path, fallback);
        else return CustomPrefs::GetObjectValue<T>(path, std::move(fallback));
    }
    template <class T>
    static void Store(const std::string& path, const T& value) {
        if constexpr (std::is_same_v<T, int>) CustomPrefs::SetInt(path, value);
        else if constexpr (std::is_same_v<T, float>) CustomPrefs::SetFloat(path, value);
        else if constexpr (std::is_same_v<T, bool>) CustomPrefs::SetBool(path, value);
        else if constexpr (std::is_same_v<T, std::string>) CustomPrefs::SetString(path, value);
        else if constexpr (std::is_same_v<T, Engine::DateTime>) CustomPrefs::SetDateTime(path, value);
        else CustomPrefs::SetObjectValue(path, value);
    }
};

}  // namespace Tambrel
