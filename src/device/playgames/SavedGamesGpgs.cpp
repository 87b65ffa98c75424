/*
 * Keeps the saved game as one JSON object in memory and exchanges it with the plug-in as text.
 * Setters put values into that object through Set, and getters take a copy through Get and convert
 * it to the type asked for. Save prints the object and sends it; LoadGameProgress asks for the
 * stored text, which comes back in OnLoaded and replaces the object as a whole. Until Initialize
 * has got through, saving, loading and deleting the stored game return silently, while setters and
 * getters already work in memory.
 */
#include "device/playgames/SavedGamesGpgs.h"

#include "device/bridge/XqAndroidJavaCallback.h"
#include "engine/json/Json.h"
#include "framework/diagnostics/CustomDebug.h"

#include <cmath>
#include <limits>

using namespace Engine;

namespace Tambrel {

namespace {

std::optional<DateTime> SavedDate(const Json& value) {
    // The type is checked first because get_ref may only be asked of a text. A text that doesn't
    // parse gives nothing, just like a value of another type.
    return value.is_string() ? DateTime::Parse(value.get_ref<const std::string&>()) : std::nullopt;
}

// Nothing for texts, lists and what is missing.
std::optional<double> SavedNumber(const Json& value) {
    if (value.is_boolean()) return value.get<bool>() ? 1 : 0;
    if (value.is_number()) return value.get<double>();
    // Only a text that parses as a date gets here and throws. Another text falls through to the
    // caller's fallback.
    if (SavedDate(value)) throw InvalidCast("A date is no number.");
    return std::nullopt;
}

}  // namespace

void SavedGamesGpgs::JavaPlugin::CallStatic(const std::string& methodName, const JavaArguments& arguments) {
    JavaClass("com.xqlibset.XqSocialGPGS.XqSavedGamesGPGS").CallStatic(methodName, arguments);
}

SavedGamesGpgs::SavedGamesGpgs(std::shared_ptr<ISocialGpgs> social, std::unique_ptr<IPlugin> plugin)
    : social(std::move(social)), plugin(std::move(plugin)), progress(std::make_unique<Json>(Json::object())) {}

// Defined here, where Json.h is included, because the unique_ptr needs the complete type to delete
// the progress.
SavedGamesGpgs::~SavedGamesGpgs() = default;

bool SavedGamesGpgs::IsAuthenticated() const {
    // Before initialization the permissions aren't even asked for.
    return isInitialized && social->HasPermission(GooglePermission::DriveAppFolder) &&
           social->HasPermission(GooglePermission::GamesLite);
}

void SavedGamesGpgs::Initialize() {
    if (isInitialized) return;
    plugin->CallStatic("XqSavedGamesGPGSInit");
    if (!social->LocalUser()->Authenticated()) {
        CustomDebug::Log("Try authenticate for initialize SavedGamesGpgs");
        // The lambda keeps the object alive until the answer comes. On success Initialize runs
        // again from its top, the plug-in's Init included; on failure isInitialized stays false,
        // so a later call can try again.
        return social->LocalUser()->Authenticate([self = shared_from_this()](bool isSignedIn) {
            if (isSignedIn) self->Initialize();
        });
    }
    CustomDebug::Log("SavedGamesGpgs initialized.");
    // The plug-in keeps these for good.
    const auto onSaved = [weak = weak_from_this()](bool success) {
        // Held weakly, since a shared pointer in here would keep the object alive for as long as
        // the plug-in keeps the callback.
        if (const auto self = weak.lock()) self->OnSaved(success);
    };
    const auto onLoaded = [weak = weak_from_this()](const std::string& json) {
        if (const auto self = weak.lock()) self->OnLoaded(json);
    };
    plugin->CallStatic("XqSavedGamesGPGSSetCallbacks",
                       {XqAndroidJavaCallback::ProxyCallback(onSaved), XqAndroidJavaCallback::ProxyCallback(onLoaded)});
    // Set last, so that no save or load goes out before the plug-in has its callbacks.
    isInitialized = true;
}

void SavedGamesGpgs::SetBool(const std::string& key, bool value, bool saves) { Set(key, value, saves); }
void SavedGamesGpgs::SetFloat(const std::string& key, float value, bool saves) { Set(key, FromFloat(value), saves); }
void SavedGamesGpgs::SetDouble(const std::string& key, double value, bool saves) { Set(key, value, saves); }
void SavedGamesGpgs::SetInt(const std::string& key, int value, bool saves) { Set(key, value, saves); }
void SavedGamesGpgs::SetDateTime(const std::string& key, DateTime value, bool saves) {
    Set(key, value.ToText(), saves);
}
void SavedGamesGpgs::SetString(const std::string& key, const std::string& value, bool saves) { Set(key, value, saves); }

// The fallback travels as 1 or 0, and a stored number counts as true unless it is zero, so 0.5 is
// true.
bool SavedGamesGpgs::GetBool(const std::string& key, bool fallback) const { return GetDouble(key, fallback) != 0; }

float SavedGamesGpgs::GetFloat(const std::string& key, float fallback) const {
    return static_cast<float>(GetDouble(key, fallback));
}

double SavedGamesGpgs::GetDouble(const std::string& key, double fallback) const {
    return SavedNumber(Get(key)).value_or(fallback);
}

int SavedGamesGpgs::GetInt(const std::string& key, int fallback) const {
    // Halves go to the even neighbour in the default rounding mode: 2.5 gives 2 and 3.5 gives 4.
    // NaN fails both comparisons below and throws like a number out of range.
    const double whole = std::nearbyint(GetDouble(key, fallback));
    if (whole >= std::numeric_limits<int>::min() && whole <= std::numeric_limits<int>::max())
        return static_cast<int>(whole);
    throw InvalidCast("The number is too large for an int.");
}

DateTime SavedGamesGpgs::GetDateTime(const std::string& key, DateTime fallback) const {
    const Json value = Get(key);
    if (value.is_number() || value.is_boolean()) throw InvalidCast("A number is no date.");
    return SavedDate(value).value_or(fallback);
}

std::string SavedGamesGpgs::GetString(const std::string& key, const std::string& fallback) const {
    const Json value = Get(key);
    if (value.is_string()) return value.get<std::string>();
    if (value.is_boolean()) return value.get<bool>() ? "True" : "False";
    return value.is_number() ? PrintJson(value) : fallback;
}

void SavedGamesGpgs::Set(const std::string& key, Json value, bool shouldSaveImmediately) {
    std::unique_lock lock(mutex);
    (*progress)[key] = std::move(value);
    // Save locks the same mutex, which isn't recursive, so it has to be free by then.
    lock.unlock();
    if (shouldSaveImmediately) Save();
}

Json SavedGamesGpgs::Get(const std::string& key) const {
    const std::lock_guard lock(mutex);
    return progress->value(key, Json());
}

bool SavedGamesGpgs::HasKey(const std::string& key) const {
    const std::lock_guard lock(mutex);
    return progress->contains(key);
}

void SavedGamesGpgs::DeleteKey(const std::string& key) {
    std::unique_lock lock(mutex);
    const bool wasThere = progress->erase(key) > 0;
    lock.unlock();
    if (wasThere) Save();
}

void SavedGamesGpgs::DeleteAll() {
    std::unique_lock lock(mutex);
    // The exchange hands back the old object, and its emptiness decides whether there is a change
    // worth saving.
    const bool wasEmpty = std::exchange(*progress, Json::object()).empty();
    lock.unlock();
    if (!wasEmpty) Save();
}

void SavedGamesGpgs::Save() {
    if (!IsAuthenticated()) return;
    std::unique_lock lock(mutex);
    // The text is a snapshot taken under the lock. The plug-in is called after the unlock, so
    // other threads needn't wait for it.
    const std::string json = PrintJson(*progress);
    lock.unlock();
    CustomDebug::Log("Save GameProgress " + json);
    plugin->CallStatic("XqSavedGamesGPGSSaveGameProgress", {json});
}

void SavedGamesGpgs::LoadGameProgress() {
    if (!IsAuthenticated()) return;
    CustomDebug::Log("Load GameProgress");
    plugin->CallStatic("XqSavedGamesGPGSLoadGameProgress");
}

void SavedGamesGpgs::DeleteGameProgress() {
    if (!IsAuthenticated()) return;
    CustomDebug::Log("Delete GameProgress");
    plugin->CallStatic("XqSavedGamesGPGSDeleteGameProgress");
}

void SavedGamesGpgs::OnSaved(bool success) {
    CustomDebug::Log(std::string("Gpgs: game progress saved ") + (success ? "True" : "False"));
    if (!success) {
        // The progress counts as not loaded until the stored one is back. When that load succeeds,
        // it replaces the values that couldn't be saved.
        isLoaded = false;
        LoadGameProgress();
    }
    OnProgressSaved.Raise(success);
}

void SavedGamesGpgs::OnLoaded(const std::string& json) {
    CustomDebug::Log("Gpgs: json game progress loaded " + json);
    isLoaded = false;
    Json loaded;
    try {
        loaded = ParseJson(json);
    } catch (const FormatError&) {
        // The listeners hear of it.
    }
    // Covers text that didn't parse, where loaded is still null, as well as valid JSON of another
    // kind, such as a list. The progress in memory is untouched.
    if (!loaded.is_object()) return OnProgressLoad.Raise(false);
    std::unique_lock lock(mutex);
    *progress = std::move(loaded);
    // Released before the listeners run, as they may call getters or setters, which lock it again.
    lock.unlock();
    OnProgressLoad.Raise(true);
    isLoaded = true;
}

}  // namespace Tambrel
