/*
 * Holds the start values of the advertising manager behind an interface of getters and setters,
 * with no logic of its own. Each setter takes its value by copy or move and replaces the former
 * one whole; nothing is merged or checked.
 */
#pragma once
#include "ads/AdTypes.h"

namespace Ads {

// What the advertising manager starts with, as a plain record.
class AdvertisingManagerSettings final : public Tambrel::IAdvertisingManagerSettings {
public:
    using Services = std::vector<std::shared_ptr<IAdvertisingService>>;
    using Info = std::shared_ptr<Tambrel::IAdvertisingNecessaryInfo>;
    using Data = std::vector<std::shared_ptr<Tambrel::IAdvertisingAbTestData>>;

    // Only the base is described here, so the fields below aren't listed for the engine by this
    // method.
    static void Describe(Engine::Describer<AdvertisingManagerSettings>& type) {
        type.Base<IAdvertisingManagerSettings>();
    }

    // The list getters return references into this object, so they last no longer than it does,
    // and the next set changes what they show.
    const Services& AdServices() const override { return adServices; }
    // A shared pointer that is null until SetAdvertisingInfo has been called with one.
    Info AdvertisingInfo() const override { return advertisingInfo; }
    const Data& AbTestData() const override { return abTestData; }
    const std::vector<AdAvailabilityParameter>& AdAvailabilityParameters() const override { return parameters; }
    const std::vector<AdPlacementModel>& AdvertisingPlacements() const override { return placements; }
    bool ShouldSendMarketingOptimizationEvents() const override { return sendsOptimizationEvents; }

    void SetAdServices(Services all) override { adServices = std::move(all); }
    void SetAdvertisingInfo(Info info) override { advertisingInfo = std::move(info); }
    void SetAbTestData(Data all) override { abTestData = std::move(all); }
    void SetAdAvailabilityParameters(std::vector<AdAvailabilityParameter> all) override { parameters = std::move(all); }
    void SetAdvertisingPlacements(std::vector<AdPlacementModel> all) override { placements = std::move(all); }
    void SetShouldSendMarketingOptimizationEvents(bool shouldSend) override { sendsOptimizationEvents = shouldSend; }

private:
    // Shared ownership keeps the services alive as long as these settings hold them.
    Services adServices;
    Info advertisingInfo;
    Data abTestData;
    std::vector<AdAvailabilityParameter> parameters;
    std::vector<AdPlacementModel> placements;
    bool sendsOptimizationEvents = false;
};

}  // namespace Ads
