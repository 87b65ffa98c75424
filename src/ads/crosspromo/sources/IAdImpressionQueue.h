#pragma once
#include <memory>
#include <vector>

namespace CrossPromo {

// Says which promotion has its turn.
template <class Record>
class IAdImpressionQueue {
public:
    using Records = std::vector<std::shared_ptr<const Record>>;

    virtual ~IAdImpressionQueue() = default;

    virtual int Count() const = 0;
    virtual const Records& Queue() const = 0;
    virtual std::shared_ptr<const Record> GetNextItem() = 0;         // null when there is nothing to promote
    virtual void RefreshQueue(const IAdImpressionQueue& other) = 0;  // takes its records, and keeps the own place
};

}  // namespace CrossPromo
