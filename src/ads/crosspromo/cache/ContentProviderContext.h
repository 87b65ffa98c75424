#pragma once
#include "ads/crosspromo/cache/ContentFileDescriptor.h"
#include "engine/core/DateTime.h"
#include "engine/core/Dictionary.h"
#include "engine/tasks/Task.h"

namespace CrossPromo {

ENGINE_ENUM(ContentProviderItemStatus, int, Empty = 0, Downloading = 1, Ready = 2, Expired = 3)

// What the cache knows of one address.
struct ContentProviderItem {
    static constexpr std::chrono::days freshFor{2};  // then the server is asked whether it has changed

    static void Describe(Engine::Describer<ContentProviderItem>& type);

    bool IsExpired() const { return FileDescriptor && Engine::DateTime::UtcNow() > ExpirationDate; }
    bool IsDownloading() const { return download.has_value(); }
    ContentProviderItemStatus Status() const;

    std::shared_ptr<ContentFileDescriptor> FileDescriptor;
    Engine::DateTime ExpirationDate = Engine::DateTime::UtcNow() + freshFor;
    Engine::DateTime LastUseTime = Engine::DateTime::UtcNow();
    std::optional<Engine::Task<ContentFile>> download;  // all who ask meanwhile share it
};

// The cache's index, as context.json holds it.
struct ContentProviderContext {
    static void Describe(Engine::Describer<ContentProviderContext>& type);

    int Version = 1;
    Engine::Dictionary<std::string, ContentProviderItem> CachedItems;  // by address
    std::vector<std::string> JunkFiles;                                // replaced while an ad still showed them
};

}  // namespace CrossPromo
