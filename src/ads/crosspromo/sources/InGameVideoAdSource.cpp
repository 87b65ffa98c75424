#include "ads/crosspromo/sources/InGameVideoAdSource.h"

using namespace Engine;

namespace CrossPromo {

Task<std::shared_ptr<InGameVideoAdContent>> InGameVideoAdSource::LoadAdContentAsync(RecordPointer record,
                                                                                    ContentProvider& cache,
                                                                                    CancellationSignal signal) {
    std::string url = record->VideoPortraitUrl();
    if (url.empty()) url = record->VideoLandscapeUrl();
    const ContentFile video = co_await FetchAsync(url, "mp4", cache, signal);
    if (!video) co_return nullptr;
    co_return std::make_shared<InGameVideoAdContent>(record, video);
}

void InGameVideoAdSource::ShowAdContent(const std::string&, const ContentPointer&) {
    throw InvalidOperation("Cannot show ad of this type by direct invokation.");
}

}  // namespace CrossPromo
