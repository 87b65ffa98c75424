#pragma once
#include "engine/core/Dictionary.h"

#include <optional>
#include <string>

namespace Kit {

// Lists of prizes that are handed out in their order, each once. A caller names itself with `meta`, and may hold one
// prize reserved: it is offered that one again and again, and nobody else is. All of it is remembered across runs.
template <class TList, class TPrizeInfo>
class IPrizePool {
public:
    using AbData = Engine::Dictionary<std::string, std::vector<std::string>>;  // ids by list

    virtual ~IPrizePool() = default;

    virtual std::vector<TList> PoolsList() const = 0;
    virtual std::vector<TPrizeInfo> GetReceivedRewards(const std::vector<TList>& fromLists) = 0;

    // The caller's reserved prize as it is; else the first free one, which is marked as received or reserved for the
    // caller. Several lists take turns. None when all is given away; an error for a list that the pool hasn't.
    virtual std::optional<TPrizeInfo> GetNextPrize(const std::string& meta, const std::vector<TList>& fromLists,
                                                   bool markAsReceived) = 0;
    virtual std::optional<TPrizeInfo> GetNextPrize(const std::string& meta, const TList& fromList,
                                                   bool markAsReceived) = 0;

    virtual bool CanBeReceived(const TPrizeInfo& prize) = 0;
    virtual void MarkAsReceived(const TPrizeInfo& prize) = 0;  // also ends its reservation
    virtual void MarkAsNotReceived(const TPrizeInfo& prize) = 0;
    virtual void MarkAllAsNotReceived() = 0;
    virtual void ReserveReward(const std::string& meta, const TPrizeInfo& prize) = 0;  // an earlier one isn't released
    virtual void UnreserveReward(const TPrizeInfo& prize) = 0;

    virtual void SetPoolFromAbTest(const AbData& abData) = 0;
};

}  // namespace Kit
