#include "ads/crosspromo/cache/ContentProviderContext.h"

using namespace Engine;

namespace CrossPromo {

void ContentProviderItem::Describe(Describer<ContentProviderItem>& type) {
    using Stored = std::optional<ContentFileDescriptor>;
    type.Property<Stored>(
        "FileDescriptor",
        [](const ContentProviderItem& item) { return item.FileDescriptor ? Stored(*item.FileDescriptor) : Stored(); },
        [](ContentProviderItem& item, const Stored& stored) {
            item.FileDescriptor = stored ? std::make_shared<ContentFileDescriptor>(*stored) : nullptr;
        });
    type.Field("ExpirationDate", &ContentProviderItem::ExpirationDate);
    type.Field("LastUseTime", &ContentProviderItem::LastUseTime);
}

ContentProviderItemStatus ContentProviderItem::Status() const {
    using enum ContentProviderItemStatus;
    if (IsDownloading()) return Downloading;
    if (!FileDescriptor) return Empty;
    return IsExpired() ? Expired : Ready;
}

void ContentProviderContext::Describe(Describer<ContentProviderContext>& type) {
    type.Field("Version", &ContentProviderContext::Version);
    type.Field("CachedItems", &ContentProviderContext::CachedItems);
    type.Field("JunkFiles", &ContentProviderContext::JunkFiles);
}

}  // namespace CrossPromo
