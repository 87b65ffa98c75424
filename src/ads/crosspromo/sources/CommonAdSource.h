#pragma once
#include "ads/crosspromo/api/IAdSourcesConfigurationContext.h"
#include "ads/crosspromo/sources/AdContent.h"
#include "ads/crosspromo/sources/IAdSource.h"

#include <map>

namespace CrossPromo {

// What both sources do. The next content is loaded while the current one is on the screen.
template <class Record, class Content>
class CommonAdSource : public IAdSource {
public:
    bool IsShowing() const override { return currentAdContent != nullptr; }
    bool IsAdAvailable() const override { return nextAdContent != nullptr; }

    void Configure(const IAdSourcesConfigurationContext& context) override;
    void Refresh(const IAdSourcesConfigurationContext& context) override;
    Engine::Task<> RunLoadingCycleAsync(ContentProvider& cache, Engine::CancellationSignal signal) override;
    void ShowAd(const std::string& placement, ImpressionCallback callback) override;

protected:
    using RecordPointer = std::shared_ptr<const Record>;
    using ContentPointer = std::shared_ptr<Content>;

    virtual IAdSourceConfiguration<Record>* ConfigurationIn(const IAdSourcesConfigurationContext& context) const = 0;
    // Null when none of the record's files came.
    virtual Engine::Task<ContentPointer> LoadAdContentAsync(RecordPointer record, ContentProvider& cache,
                                                            Engine::CancellationSignal signal) = 0;
    virtual void ShowAdContent(const std::string& placement, const ContentPointer& content) = 0;

    // Makes the next content the current one. Else null, and the callback hears why.
    ContentPointer CheckoutAdContentToShow(const std::string& placement, ImpressionCallback callback);
    // An empty address gives no file.
    Engine::Task<ContentFile> FetchAsync(const std::string& url, const char* extension, ContentProvider& cache,
                                         Engine::CancellationSignal signal) const;

    std::unique_ptr<IAdImpressionQueue<Record>> ImpressionQueue;

private:
    RecordPointer NextRecord();  // one that still waits for its turn when there are no others; null without any
    bool IsItsTurn(const Record& record) const;
    void LeaveOutForAWhile(const Record& record);
    Engine::Task<ContentPointer> LoadWithRetriesAsync(RecordPointer record, ContentProvider& cache,
                                                      Engine::CancellationSignal signal);
    void OnAdClosed(Content& content, const AdImpressionResult& result);
    void Log(std::string_view message) const;

    ContentPointer currentAdContent, nextAdContent;
    // What failed is left out for a while, because the player may pay for what it loads. It gets two further turns in
    // this run: perhaps its server was only down.
    struct Failures {
        int count = 0;
        double nextTurn = 0;  // by the time since the launch
    };
    std::map<std::string, Failures> failures;  // by the promotion's files
};

}  // namespace CrossPromo
