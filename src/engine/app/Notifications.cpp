#include "engine/app/Notifications.h"

#include "engine/core/Log.h"
#include "engine/core/Run.h"
#include "engine/describe/Class.h"
#include "engine/json/JsonText.h"
#include "engine/storage/Files.h"
#include "engine/tasks/Workers.h"

#include <mutex>
#include <utility>

namespace Engine {

namespace {

struct KeptNotification {
    std::string title, text, smallIcon, largeIcon, data, channel;
    int64_t time = 0;  // with the kind of time, as DateTime stores it
    int number = 0;

    static void Describe(Describer<KeptNotification>& type) {
        ENGINE_FIELDS(KeptNotification, number, channel, title, text, smallIcon, largeIcon, time, data);
    }
};

struct KeptChannel {
    std::string id, name, description;
    int importance = 0;

    static void Describe(Describer<KeptChannel>& type) {
        ENGINE_FIELDS(KeptChannel, id, name, description, importance);
    }
};

struct Kept {
    int lastNumber = 0;
    std::vector<KeptChannel> channels;
    std::vector<KeptNotification> scheduled;
    std::optional<KeptNotification> opened;

    static void Describe(Describer<Kept>& type) { ENGINE_FIELDS(Kept, lastNumber, channels, scheduled, opened); }
};

std::mutex mutex;
std::optional<Kept> kept;
bool isUnwritten = false;

std::string FileName() { return Files::PersistentFolder() + "/notifications.json"; }

void WriteNow() {
    static std::mutex writing;  // an older state must not overtake a newer one
    const std::lock_guard inOrder(writing);
    std::unique_lock lock(mutex);
    if (!std::exchange(isUnwritten, false)) return;
    const std::string text = ToJsonText(*kept, {true});
    lock.unlock();
    try {
        Files::Write(FileName(), text);
    } catch (const FileError& error) {
        Log::Warning(error.what());
    }
}

// With the mutex held.
Kept& Read() {
    if (kept) return *kept;
    kept.emplace();
    Run::AtEnd([] {
        WriteNow();
        std::lock_guard lock(mutex);
        kept.reset();
    });
    try {
        if (Files::Exists(FileName())) kept = FromJsonText<Kept>(Files::ReadText(FileName()));
    } catch (...) {
        Log::Warning("The notifications of earlier runs are lost: " + MessageOf(std::current_exception()));
    }
    return *kept;
}

// With the mutex held. Changes come by the dozen, so they are written together, and beside the frame.
void Write() {
    if (!std::exchange(isUnwritten, true)) Workers::Run(&WriteNow);
}

Notification ToNotification(const KeptNotification& from) {
    const DateTime time = DateTime::FromStored(from.time).value_or(DateTime());
    return {from.title, from.text, from.smallIcon, from.largeIcon, time, from.data, from.channel, from.number};
}

}  // namespace

void Notifications::Register(const NotificationChannel& channel) {
    std::lock_guard lock(mutex);
    std::vector<KeptChannel>& channels = Read().channels;
    std::erase_if(channels, [&](const KeptChannel& known) { return known.id == channel.id; });
    channels.push_back({channel.id, channel.name, channel.description, static_cast<int>(channel.importance)});
    Write();
}

int Notifications::Schedule(Notification notification) {
    std::lock_guard lock(mutex);
    Kept& all = Read();
    const auto isChannel = [&](const KeptChannel& known) { return known.id == notification.channel; };
    if (std::ranges::none_of(all.channels, isChannel)) {
        throw InvalidOperation("There is no notification channel \"" + notification.channel + "\".");
    }
    const int number = ++all.lastNumber;
    if (notification.time.ToUniversal() > DateTime::UtcNow()) {
        all.scheduled.push_back({std::move(notification.title), std::move(notification.text),
                                 std::move(notification.smallIcon), std::move(notification.largeIcon),
                                 std::move(notification.data), std::move(notification.channel),
                                 notification.time.ToStored(), number});
    }
    Write();
    return number;
}

void Notifications::Cancel(int number) {
    std::lock_guard lock(mutex);
    if (std::erase_if(Read().scheduled, [=](const KeptNotification& one) { return one.number == number; })) Write();
}

void Notifications::CancelAll() {
    std::lock_guard lock(mutex);
    Read().scheduled.clear();
    Write();
}

std::vector<Notification> Notifications::Scheduled() {
    std::lock_guard lock(mutex);
    std::vector<Notification> all;
    for (const KeptNotification& one : Read().scheduled) all.push_back(ToNotification(one));
    return all;
}

std::optional<Notification> Notifications::LastOpened() {
    std::lock_guard lock(mutex);
    const auto& opened = Read().opened;
    return opened ? std::optional(ToNotification(*opened)) : std::nullopt;
}

void Notifications::Open(int number) {
    std::lock_guard lock(mutex);
    Kept& all = Read();
    const auto found = std::ranges::find(all.scheduled, number, &KeptNotification::number);
    if (found == all.scheduled.end()) throw ArgumentOutOfRange("number");
    all.opened = *found;
    all.scheduled.erase(found);
    Write();
}

}  // namespace Engine
