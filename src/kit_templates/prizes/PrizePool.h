#pragma once
#include "framework/services/Services.h"
#include "framework/singletons/AssetSingleton.h"
#include "framework/singletons/SerializableDictionary.h"
#include "framework/state/IDataStateService.h"
#include "kit_templates/prizes/IPrizePool.h"

namespace Kit {

// A pool whose lists are a settings asset, called like the subclass `TSelf`. A list's key is a text or an enumeration.
template <class TList, class TPrizeInfo, class TSelf>
class PrizePool : public Tambrel::AssetSingleton<TSelf>, public IPrizePool<TList, TPrizeInfo> {
public:
    using Pools = Tambrel::SerializableDictionary<TList, std::vector<TPrizeInfo>>;

    static constexpr const char* DataMainLeaf = "prize_pool";
    static constexpr const char* ReceivedLeaf = "received";
    static constexpr const char* ReservedLeaf = "reserved";
    static constexpr const char* MetaLeaf = "reservers";
    static constexpr const char* ListLoopLeaf = "list_loop";

    static void Describe(Engine::Describer<PrizePool>& type) {
        type.template Base<Tambrel::AssetSingleton<TSelf>>();
        ENGINE_FIELDS(PrizePool, prizePools);
    }

    const Pools& PrizePools() const { return prizePoolsOverride ? *prizePoolsOverride : prizePools; }
    void SetPrizePools(std::optional<Pools> pools) { prizePoolsOverride = std::move(pools); }  // for this run

    static std::string GetReceivedLeaf(const std::string& id) { return Path(ReceivedLeaf, id); }
    static std::string GetReservedLeaf(const std::string& id) { return Path(ReservedLeaf, id); }
    static std::string GetMetaLeaf(const std::string& meta) { return Path(MetaLeaf, meta); }

    std::vector<TList> PoolsList() const override { return PrizePools().Keys(); }

    std::vector<TPrizeInfo> GetReceivedRewards(const std::vector<TList>& fromLists) override {
        std::vector<TPrizeInfo> received;
        for (const TList& list : fromLists) {
            for (const TPrizeInfo& prize : PrizePools().At(list)) {
                if (Data().Get(GetReceivedLeaf(prize.Id()), 0) == 1) received.push_back(prize);
            }
        }
        return received;
    }

    std::optional<TPrizeInfo> GetNextPrize(const std::string& meta, const std::vector<TList>& fromLists,
                                           bool markAsReceived) override {
        const int count = static_cast<int>(fromLists.size());
        if (count == 0) return std::nullopt;
        const std::string loopPath = Path(ListLoopLeaf, meta);
        const int last = Data().Get(loopPath, -1);
        if (!Text(GetMetaLeaf(meta)).empty()) {
            // When this finds nothing, it has dropped the reservation.
            if (auto prize = GetNextPrize(meta, fromLists[std::clamp(last, 0, count - 1)], markAsReceived))
                return prize;
        }
        const int start = last >= 0 && last < count - 1 ? last + 1 : 0;
        for (int tried = 0; tried < count; ++tried) {
            const int index = (start + tried) % count;
            if (auto prize = GetNextPrize(meta, fromLists[index], markAsReceived)) {
                Data().Set(loopPath, index);
                return prize;
            }
        }
        return std::nullopt;
    }

    std::optional<TPrizeInfo> GetNextPrize(const std::string& meta, const TList& fromList,
                                           bool markAsReceived) override {
        const std::vector<TPrizeInfo>* prizes = PrizePools().Find(fromList);
        if (!prizes) throw Engine::KeyMissing("List " + NameOfList(fromList) + " not found in prizes pool.");

        if (const std::string reservedId = Text(GetMetaLeaf(meta)); !reservedId.empty()) {
            const auto reserved = std::ranges::find(*prizes, reservedId, &TPrizeInfo::Id);
            if (reserved != prizes->end()) return *reserved;
            Data().Remove(GetMetaLeaf(meta));
            Data().Remove(GetReservedLeaf(reservedId));
        }
        for (const TPrizeInfo& prize : *prizes) {
            if (!CanBeReceived(prize)) continue;
            if (const std::string holder = Text(GetReservedLeaf(prize.Id())); !holder.empty() && holder != meta)
                continue;
            if (markAsReceived) MarkAsReceived(prize);
            else ReserveReward(meta, prize);
            return prize;
        }
        return std::nullopt;
    }

    bool CanBeReceived(const TPrizeInfo& prize) override { return Data().Get(GetReceivedLeaf(prize.Id()), 0) == 0; }

    void MarkAsReceived(const TPrizeInfo& prize) override {
        UnreserveReward(prize);
        Data().Set(GetReceivedLeaf(prize.Id()), 1);
    }
    void MarkAsNotReceived(const TPrizeInfo& prize) override { Data().Remove(GetReceivedLeaf(prize.Id())); }
    void MarkAllAsNotReceived() override {
        for (const auto& [list, prizes] : PrizePools()) {
            for (const TPrizeInfo& prize : prizes) MarkAsNotReceived(prize);
        }
    }

    void ReserveReward(const std::string& meta, const TPrizeInfo& prize) override {
        Data().Set(GetReservedLeaf(prize.Id()), meta);
        Data().Set(GetMetaLeaf(meta), prize.Id());
    }
    void UnreserveReward(const TPrizeInfo& prize) override {
        const std::string path = GetReservedLeaf(prize.Id());
        if (const std::string holder = Text(path); !holder.empty()) Data().Remove(GetMetaLeaf(holder));
        Data().Remove(path);
    }

    void SetPoolFromAbTest(const typename PrizePool::AbData&) override {}  // only a subclass can make prizes of ids

private:
    static std::string Path(const char* leaf, const std::string& key) {
        return std::string(DataMainLeaf) + "." + leaf + "." + key;
    }
    static std::string NameOfList(const TList& list) {
        if constexpr (std::is_enum_v<TList>) return Engine::NameOf(list);
        else return list;
    }
    static Tambrel::IDataStateService& Data() {
        return Tambrel::Services::GetRequiredService<Tambrel::IDataStateService>();
    }
    static std::string Text(const std::string& path) { return Data().Get(path, ""); }

    Pools prizePools;
    std::optional<Pools> prizePoolsOverride;
};

}  // namespace Kit
