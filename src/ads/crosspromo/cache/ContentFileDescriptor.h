#pragma once
#include "engine/describe/Class.h"

#include <optional>

namespace CrossPromo {

// A file in the cache. It stays on the disk as long as the cache, or an ad that shows it, holds a reference.
class IContentFileDescriptor {
public:
    virtual ~IContentFileDescriptor() = default;

    virtual const std::string& Path() const = 0;  // empty once it is deleted
    virtual const std::optional<std::string>& ETag() const = 0;
    virtual int ReferenceCount() const = 0;
    virtual void RetainReference() = 0;
    virtual void ReleaseReference() = 0;
};
using ContentFile = std::shared_ptr<IContentFileDescriptor>;

class ContentFileDescriptor final : public IContentFileDescriptor {
public:
    static void Describe(Engine::Describer<ContentFileDescriptor>& type);

    ContentFileDescriptor() = default;
    ContentFileDescriptor(std::string path, std::optional<std::string> eTag)
        : path(std::move(path)), eTag(std::move(eTag)) {}

    const std::string& Path() const override { return path; }
    const std::optional<std::string>& ETag() const override { return eTag; }
    int ReferenceCount() const override { return referenceCount; }
    void RetainReference() override { ++referenceCount; }
    void ReleaseReference() override;

private:
    std::string path;
    std::optional<std::string> eTag;
    int referenceCount = 1;  // the cache's own
};

}  // namespace CrossPromo
