#include "ads/crosspromo/sources/CommonAdSource.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "ads/crosspromo/CrossPromoService.h"
#include "ads/crosspromo/cache/ContentProvider.h"
#include "device/http/TaskExtensions.h"
#include "engine/core/Text.h"
#include "engine/loop/Time.h"
#include "engine/tasks/Waiting.h"
#include "engine/text/Format.h"

#include <limits>

using namespace Engine;
using Tambrel::TaskExtensions;

namespace CrossPromo {

namespace {

constexpr double never = std::numeric_limits<double>::infinity();

// Tells promotions apart by their files, because a refresh brings new records.
std::string FilesOf(const IInGameVideoAdData& record) {
    return record.VideoPortraitUrl() + " " + record.VideoLandscapeUrl();
}
std::string FilesOf(const IInterstitialAdData& record) {
    return Join({record.VideoPortraitUrl(), record.VideoLandscapeUrl(), record.PlayableAdPortraitUrl(),
                 record.PlayableAdLandscapeUrl(), record.BannerPortraitUrl(), record.BannerLandscapeUrl()},
                " ");
}

}  // namespace

template <class Record, class Content>
void CommonAdSource<Record, Content>::Log(std::string_view message) const {
    CrossPromoDebug::Log(CrossPromoDebug::Tags::AdSource, Format("[{0}] {1}", Identifier(), message));
}

template <class Record, class Content>
void CommonAdSource<Record, Content>::Configure(const IAdSourcesConfigurationContext& context) {
    if (auto* configuration = ConfigurationIn(context)) ImpressionQueue = configuration->CreateAdImpressionQueue();
}

template <class Record, class Content>
void CommonAdSource<Record, Content>::Refresh(const IAdSourcesConfigurationContext& context) {
    auto* configuration = ConfigurationIn(context);
    if (ImpressionQueue && configuration) ImpressionQueue->RefreshQueue(*configuration->CreateAdImpressionQueue());
}

template <class Record, class Content>
Task<> CommonAdSource<Record, Content>::RunLoadingCycleAsync(ContentProvider& cache, CancellationSignal signal) {
    constexpr int lookMilliseconds = 1000, firstPauseMilliseconds = 2000, longestPauseMilliseconds = 60'000;
    int pauseMilliseconds = firstPauseMilliseconds;
    if (!ImpressionQueue || ImpressionQueue->Count() == 0) {
        Log("Shutdown loading cycle. Impression queue is empty.");
        co_return;
    }

    while (!signal.IsCancelled()) {
        if (nextAdContent) {
            co_await TaskExtensions::DelayWithoutException(lookMilliseconds, signal);
            continue;
        }
        const RecordPointer record = NextRecord();
        if (!record) {
            Log("Impression queue is empty.");
            break;
        }
        if (!IsItsTurn(*record)) {  // in short waits, as a refresh may bring others
            co_await TaskExtensions::DelayWithoutException(longestPauseMilliseconds, signal);
            continue;
        }
        try {
            nextAdContent = co_await LoadWithRetriesAsync(record, cache, signal);
            pauseMilliseconds = firstPauseMilliseconds;
            Log("next ad content is available");
            CrossPromoService::Instance().RaiseAdAvailableEvent(AdType());
            continue;
        } catch (const Cancelled&) {
            // That isn't the promotion's fault.
        } catch (const Error& error) {
            Log(error.what());
            LeaveOutForAWhile(*record);
        }
        co_await TaskExtensions::DelayWithoutException(pauseMilliseconds, signal);
        pauseMilliseconds = std::min(2 * pauseMilliseconds, longestPauseMilliseconds);
    }

    Log("Exit from loading cycle.");
    if (nextAdContent) nextAdContent->Dispose();
    currentAdContent = nextAdContent = nullptr;  // a view keeps the one that it shows
    signal.ThrowIfCancelled();
}

template <class Record, class Content>
std::shared_ptr<const Record> CommonAdSource<Record, Content>::NextRecord() {
    RecordPointer waiting;
    for (int count = ImpressionQueue->Count(); count > 0; --count) {
        RecordPointer record = ImpressionQueue->GetNextItem();
        if (!record || IsItsTurn(*record)) return record;
        if (failures[FilesOf(*record)].nextTurn < never) waiting = std::move(record);
    }
    return waiting;
}

template <class Record, class Content>
bool CommonAdSource<Record, Content>::IsItsTurn(const Record& record) const {
    const auto failed = failures.find(FilesOf(record));
    return failed == failures.end() || failed->second.nextTurn <= Time::SinceLaunchWithBackground();
}

template <class Record, class Content>
void CommonAdSource<Record, Content>::LeaveOutForAWhile(const Record& record) {
    constexpr double secondsToNextTurn = 600;
    constexpr int mostTurns = 3;
    Failures& failed = failures[FilesOf(record)];
    ++failed.count;
    failed.nextTurn = failed.count < mostTurns ? Time::SinceLaunchWithBackground() + secondsToNextTurn : never;
}

template <class Record, class Content>
Task<std::shared_ptr<Content>> CommonAdSource<Record, Content>::LoadWithRetriesAsync(RecordPointer record,
                                                                                     ContentProvider& cache,
                                                                                     CancellationSignal signal) {
    constexpr int mostAttempts = 3;
    for (int attempt = 1;; ++attempt) {
        try {
            co_await TaskExtensions::WaitForInternetReachableAsync(signal);
            const ContentPointer content = co_await LoadAdContentAsync(record, cache, signal);
            if (content) co_return content;
        } catch (const Cancelled&) {
            Log("Cancel to download ad content.");
            throw;
        } catch (...) {
            Log(MessageOf(std::current_exception()));
        }
        Log("Failed to download ad content.");
        if (attempt == mostAttempts) throw Error("Failed to request ad content.");
        co_await Delay(static_cast<float>(attempt), signal);
    }
}

template <class Record, class Content>
Task<ContentFile> CommonAdSource<Record, Content>::FetchAsync(const std::string& url, const char* extension,
                                                              ContentProvider& cache, CancellationSignal signal) const {
    if (!url.empty()) return cache.RequestFileAsync(url, extension, Identifier(), signal);
    CrossPromoDebug::Log(CrossPromoDebug::Tags::Interstitial,
                         Format("Cross-Promo Type:[{0}] Extension:[{1}] Url is null.", Identifier(), extension));
    return Task<ContentFile>::From(nullptr);
}

template <class Record, class Content>
std::shared_ptr<Content> CommonAdSource<Record, Content>::CheckoutAdContentToShow(const std::string& placement,
                                                                                  ImpressionCallback callback) {
    if (IsShowing() || !IsAdAvailable()) {
        callback({IsShowing() ? AdImpressionStatus::Busy : AdImpressionStatus::NotAvailable, placement});
        return nullptr;
    }
    currentAdContent = std::exchange(nextAdContent, nullptr);
    currentAdContent->AddImpressionCallback(
        [this, content = currentAdContent.get()](const AdImpressionResult& result) { OnAdClosed(*content, result); });
    currentAdContent->AddImpressionCallback(std::move(callback));
    return currentAdContent;
}

template <class Record, class Content>
void CommonAdSource<Record, Content>::ShowAd(const std::string& placement, ImpressionCallback callback) {
    const ContentPointer content = CheckoutAdContentToShow(placement, std::move(callback));
    if (!content) return;
    try {
        ShowAdContent(placement, content);
    } catch (...) {
        content->Dispose();  // nobody would ever close it
        currentAdContent = nullptr;
        throw;
    }
    CrossPromoService::Instance().RaiseAdStartedEvent(AdType());
}

template <class Record, class Content>
void CommonAdSource<Record, Content>::OnAdClosed(Content& content, const AdImpressionResult& result) {
    Log("ShowAdResult: " + result.ToText() + ".");
    content.Dispose();
    if (currentAdContent.get() == &content) currentAdContent = nullptr;
    CrossPromoService::Instance().RaiseAdClosedEvent(AdType(), result);
}

template class CommonAdSource<IInterstitialAdData, InterstitialAdContent>;
template class CommonAdSource<IInGameVideoAdData, InGameVideoAdContent>;

}  // namespace CrossPromo
