#pragma once
#include "ads/crosspromo/api/BaseApiClient.h"

namespace Tambrel {
class IAdvertisingIdentifier;
}

namespace CrossPromo::V2 {

// Cross-promotion's; the one for A/B values is in analytics/abtests/.
// Speaks the second version of the server's protocol, which has one request.
class ApiClient final : public BaseApiClient {
public:
    // An answer that promotes nothing.
    static constexpr const char* DefaultJson =
        R"({"DEFAULT":[],"CONTEXT":[],"xPromo_Window":[],"xPromo_Inter":[],"xPromo_Cord":[]})";

    ApiClient(const std::string& endpoint, const std::string& appId, const std::string& secretKey);

    // Whether a player whom this campaign brought may see promotions.
    static bool CheckCampaign(const ICrossPromoAbTestData& abTestData, const std::string& campaign);

    float patienceSeconds = 30;  // with one answer; then the server may be asked again

    Engine::Task<Configuration> GetAdSourcesConfigurationAsync(Engine::CancellationSignal signal) override;

private:
    Engine::Task<std::shared_ptr<Tambrel::IHttpGetResponse>> SendInTimeAsync(
        std::shared_ptr<Tambrel::IHttpGetRequest> request, Engine::CancellationSignal signal) const;
    Engine::Task<std::shared_ptr<Tambrel::IHttpGetRequest>> CreateRequestAsync(std::string campaign);

    Tambrel::IAdvertisingIdentifier& advertisingIdentifierService;
};

}  // namespace CrossPromo::V2
