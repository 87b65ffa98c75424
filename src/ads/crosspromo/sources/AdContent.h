#pragma once
#include "ads/crosspromo/AdImpression.h"
#include "ads/crosspromo/api/AdData.h"
#include "ads/crosspromo/cache/ContentFileDescriptor.h"

namespace CrossPromo {

// One ad that is ready to show: its record and its files.
class IAdContent {
public:
    virtual ~IAdContent() = default;

    virtual void AddImpressionCallback(ImpressionCallback callback) = 0;
    // The view tells how it ended. The callbacks hear it once, in the order they were added.
    virtual void SetImpressionResult(const AdImpressionResult& result) = 0;
    virtual const std::string& Placement() const = 0;
    virtual void SetPlacement(std::string placement) = 0;
    virtual const ICrossPromoAdData& AdData() const = 0;
    virtual IContentFileDescriptor* VideoFile() const = 0;  // may be null
};

// Keeps a file on the disk, also when the cache replaces it meanwhile.
class RetainedFile {
public:
    explicit RetainedFile(ContentFile given) : file(std::move(given)) {
        if (file) file->RetainReference();
    }
    ~RetainedFile() { Release(); }
    RetainedFile(const RetainedFile&) = delete;
    RetainedFile& operator=(const RetainedFile&) = delete;

    IContentFileDescriptor* Get() const { return file.get(); }
    void Release() {
        if (file) std::exchange(file, nullptr)->ReleaseReference();
    }

private:
    ContentFile file;
};

template <class Record>
class AdContent : public IAdContent {
public:
    AdContent(std::shared_ptr<const Record> adData, ContentFile videoFile)
        : adData(std::move(adData)), videoFile(std::move(videoFile)) {}

    void AddImpressionCallback(ImpressionCallback callback) override { callbacks.push_back(std::move(callback)); }
    void SetImpressionResult(const AdImpressionResult& result) override {
        for (const ImpressionCallback& callback : std::exchange(callbacks, {})) callback(result);
    }
    const std::string& Placement() const override { return placement; }
    void SetPlacement(std::string newPlacement) override { placement = std::move(newPlacement); }
    const Record& AdData() const override { return *adData; }
    IContentFileDescriptor* VideoFile() const override { return videoFile.Get(); }

    // Lets go of its files and callbacks, though others may still hold it.
    virtual void Dispose() {
        videoFile.Release();
        callbacks.clear();
    }

private:
    std::shared_ptr<const Record> adData;
    RetainedFile videoFile;
    std::string placement;
    std::vector<ImpressionCallback> callbacks;
};

class InGameVideoAdContent final : public AdContent<IInGameVideoAdData> {
public:
    using AdContent::AdContent;
};

class InterstitialAdContent final : public AdContent<IInterstitialAdData> {
public:
    InterstitialAdContent(std::shared_ptr<const IInterstitialAdData> adData, ContentFile videoFile,
                          ContentFile playableAdFile, ContentFile imageFile)
        : AdContent(std::move(adData), std::move(videoFile)),
          playableAdFile(std::move(playableAdFile)),
          imageFile(std::move(imageFile)) {}

    // Either may be null.
    IContentFileDescriptor* PlayableAdFile() const { return playableAdFile.Get(); }
    IContentFileDescriptor* ImageFile() const { return imageFile.Get(); }

    void Dispose() override {
        playableAdFile.Release();
        imageFile.Release();
        AdContent::Dispose();
    }

private:
    RetainedFile playableAdFile, imageFile;
};

}  // namespace CrossPromo
