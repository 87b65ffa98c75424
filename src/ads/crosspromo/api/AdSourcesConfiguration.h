/*
 * Holds the server's records for each format and builds waterfalls over them in order of priority.
 * Reading the answer fills a configuration for a format that has records, and each call of
 * CreateAdImpressionQueue then makes a new waterfall from the same list.
 */
#pragma once
#include "ads/crosspromo/api/IAdSourcesConfigurationContext.h"
#include "ads/crosspromo/sources/AdImpressionWaterfall.h"

#include <algorithm>

namespace CrossPromo::V2 {

struct InterstitialAdData final : PlainInterstitialAdData, IPrioritizedAdData {
    int Priority() const override { return priority; }
    int priority = 0;
};

struct InGameVideoAdData final : PlainAdData<IInGameVideoAdData>, IPrioritizedAdData {
    int Priority() const override { return priority; }
    int priority = 0;
};

// Its queues go by priority; equal ones stay in the server's order.
template <class Interface, class Record>
class PrioritizedAdSourceConfiguration final : public IAdSourceConfiguration<Interface> {
public:
    using Records = std::vector<std::shared_ptr<const Record>>;

    explicit PrioritizedAdSourceConfiguration(Records records) : adData(std::move(records)) {}

    std::unique_ptr<IAdImpressionQueue<Interface>> CreateAdImpressionQueue() override {
        // Sorts for the first queue only; later ones reuse the order. Priorities 2, 1, 2 become 1,
        // 2, 2, with the first 2 still ahead of the second.
        if (!std::exchange(isSorted, true)) {
            std::ranges::stable_sort(
                adData, [](const auto& x, const auto& y) { return PrioritizedAdDataComparer::Compare(*x, *y) < 0; });
        }
        using Waterfall = AdImpressionWaterfall<Interface>;
        // The new list holds interface pointers to the same records, so no record is copied for a
        // queue.
        return std::make_unique<Waterfall>(typename Waterfall::Records(adData.begin(), adData.end()));
    }

private:
    Records adData;
    bool isSorted = false;
};
using InterstitialAdSourceConfiguration = PrioritizedAdSourceConfiguration<IInterstitialAdData, InterstitialAdData>;
using InGameVideoAdSourceConfiguration = PrioritizedAdSourceConfiguration<IInGameVideoAdData, InGameVideoAdData>;

// The server's answer, read. One that can't be read affects no source. docs/cross-promotion.md shows the format.
struct AdSourcesConfiguration final : IAdSourcesConfigurationContext {
    explicit AdSourcesConfiguration(std::string_view json);
};

}  // namespace CrossPromo::V2
