#pragma once
#include "framework/links/AssetLink.h"

namespace Kit {

class IPrizeInfo {
public:
    virtual ~IPrizeInfo() = default;
    // Unique over all lists of a pool, and without dots: what is remembered of the prize is stored under it.
    virtual const std::string& Id() const = 0;
};

struct SimplePrizeInfo final : IPrizeInfo {
    static void Describe(Engine::Describer<SimplePrizeInfo>& type) { ENGINE_FIELDS(SimplePrizeInfo, id); }

    SimplePrizeInfo() = default;
    explicit SimplePrizeInfo(std::string id) : id(std::move(id)) {}
    const std::string& Id() const override { return id; }

    std::string id;
};

// A prize with its looks, both among the resources.
struct PrizeInfo final : IPrizeInfo {
    static void Describe(Engine::Describer<PrizeInfo>& type) {
        ENGINE_FIELDS(PrizeInfo, id, icon);
        type.Field("template", &PrizeInfo::prizeTemplate);
    }

    PrizeInfo() = default;
    PrizeInfo(std::string id) : id(std::move(id)) {}
    PrizeInfo(const char* id) : id(id) {}
    const std::string& Id() const override { return id; }

    std::string id;
    Tambrel::AssetLink icon, prizeTemplate;
};

}  // namespace Kit
