#include "ads/crosspromo/cache/ContentFileDescriptor.h"

#include <filesystem>
#include <utility>

namespace CrossPromo {

void ContentFileDescriptor::Describe(Engine::Describer<ContentFileDescriptor>& type) {
    type.Field("Path", &ContentFileDescriptor::path).Field("ETag", &ContentFileDescriptor::eTag);
}

void ContentFileDescriptor::ReleaseReference() {
    if (--referenceCount > 0) return;
    std::error_code ignored;  // ads let go in their destructors, and a file that stays does no harm
    std::filesystem::remove(std::exchange(path, {}), ignored);
}

}  // namespace CrossPromo
