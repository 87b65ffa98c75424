/*
 * Tells how the cache's index is stored as JSON, and works out the state of an item from its
 * fields. A running download isn't among the stored fields, so it doesn't outlive the run.
 */
#include "ads/crosspromo/cache/ContentProviderContext.h"

using namespace Engine;

namespace CrossPromo {

void ContentProviderItem::Describe(Describer<ContentProviderItem>& type) {
    using Stored = std::optional<ContentFileDescriptor>;
    type.Property<Stored>(
        "FileDescriptor",
        [](const ContentProviderItem& item) { return item.FileDescriptor ? Stored(*item.FileDescriptor) : Stored(); },
        [](ContentProviderItem& item, const Stored& stored) {
            // The reference count isn't stored, so a loaded descriptor begins at 1, the cache's
            // own.
            item.FileDescriptor = stored ? std::make_shared<ContentFileDescriptor>(*stored) : nullptr;
        });
    ENGINE_FIELDS(ContentProviderItem, ExpirationDate, LastUseTime);
}

ContentProviderItemStatus ContentProviderItem::Status() const {
    using enum ContentProviderItemStatus;
    // Comes first, so that an expired file that is being checked counts as Downloading and further
    // requests join that check.
    if (IsDownloading()) return Downloading;
    if (!FileDescriptor) return Empty;
    return IsExpired() ? Expired : Ready;
}

void ContentProviderContext::Describe(Describer<ContentProviderContext>& type) {
    ENGINE_FIELDS(ContentProviderContext, Version, CachedItems, JunkFiles);
}

}  // namespace CrossPromo
