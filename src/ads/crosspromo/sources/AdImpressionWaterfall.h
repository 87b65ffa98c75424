/*
 * Hands out ad records in turn, starting again at the first after the last, and skips those whose
 * app is installed. The place in the round survives a change of the records.
 */
#pragma once
#include "ads/crosspromo/sources/CrossPromoUtils.h"
#include "ads/crosspromo/sources/IAdImpressionQueue.h"

namespace CrossPromo {

// Goes round its records, and leaves out the games that the player has.
template <class Record>
class AdImpressionWaterfall final : public IAdImpressionQueue<Record> {
public:
    using Records = typename IAdImpressionQueue<Record>::Records;

    explicit AdImpressionWaterfall(Records records) : queue(std::move(records)) {}

    int Count() const override { return static_cast<int>(queue.size()); }
    const Records& Queue() const override { return queue; }

    std::shared_ptr<const Record> GetNextItem() override {
        if (queue.empty()) return nullptr;
        // Looks at each record once at most. With 3 records and the index at 2, it tries 0, 1 and
        // 2.
        for (int tried = 0; tried < Count(); ++tried) {
            currentIndex = (currentIndex + 1) % Count();
            const auto& record = queue[static_cast<size_t>(currentIndex)];
            if (record->AppId().empty() || !CrossPromoUtils::IsApplicationInstalled(record->AppId())) return record;
        }
        currentIndex = -1;
        return nullptr;
    }

    void RefreshQueue(const IAdImpressionQueue<Record>& other) override {
        queue = other.Queue();
        // Keeps the index in range when the list shrinks: 4 becomes 1 with 3 records, and the next
        // one tried is 2.
        if (currentIndex >= 0 && !queue.empty()) currentIndex %= Count();
    }

private:
    Records queue;
    int currentIndex = -1;
};

}  // namespace CrossPromo
