/*
 * Asks the server what to promote, in one GET request that carries the campaign, the screen's size
 * and the device's identifiers. The campaign is looked up first, since it decides whether the
 * server is asked at all. The result steers the retry loop of the base class: a configuration ends
 * it, while null or an exception other than Cancelled makes it pause and ask again.
 */
#include "ads/crosspromo/api/ApiClient.h"

#include "ads/crosspromo/CrossPromoAbTestData.h"
#include "ads/crosspromo/CrossPromoDebug.h"
#include "ads/crosspromo/CrossPromoSettings.h"
#include "ads/crosspromo/api/AdSourcesConfiguration.h"
#include "ads/crosspromo/api/CrossPromoCampaign.h"
#include "device/http/HttpExtensions.h"
#include "device/identity/DeviceInfo.h"
#include "device/identity/IAdvertisingIdentifier.h"
#include "engine/app/Application.h"
#include "engine/text/Format.h"
#include "engine/web/WebAddress.h"
#include "framework/services/Services.h"

using namespace Engine;
using Tambrel::IHttpGetRequest;

namespace CrossPromo::V2 {

namespace {

void LogRequest(std::string_view message) { CrossPromoDebug::Log(CrossPromoDebug::Tags::ApiClient, message); }

// Used for the log. The first parameter follows a question mark unless the address has one
// already, and the others follow an ampersand: /grouped with a=1 and b=2 gives /grouped?a=1&b=2.
std::string CompleteUrlOf(IHttpGetRequest& request) {
    std::string url = request.Url();
    for (const auto& [key, value] : request.Parameters()) {
        url += (url.find('?') == std::string::npos ? "?" : "&") + key + "=" + EscapeForAddress(value);
    }
    return url;
}

}  // namespace

ApiClient::ApiClient(const std::string& endpoint, const std::string& appId, const std::string& secretKey)
    : BaseApiClient(endpoint, appId, secretKey),
      advertisingIdentifierService(Tambrel::Services::GetRequiredService<Tambrel::IAdvertisingIdentifier>()) {}

bool ApiClient::CheckCampaign(const ICrossPromoAbTestData& abTestData, const std::string& campaign) {
    const std::vector<std::string>& allowed = abTestData.campaigns;
    // An empty list sets no limit; otherwise the name must equal an entry exactly, capitals
    // included.
    if (allowed.empty() || std::ranges::find(allowed, campaign) != allowed.end()) return true;
    LogRequest("Campaign " + campaign + " is not in white list!");
    return false;
}

Task<IApiClient::Configuration> ApiClient::GetAdSourcesConfigurationAsync(CancellationSignal signal) {
    const std::string campaign = co_await CrossPromoCampaign::GetCampaignName(signal);
    if (AbTestData && !CheckCampaign(*AbTestData, campaign)) {
        // This is a configuration without sources, not null, because null would count as a failure
        // and the campaign would be checked again after each pause.
        co_return std::make_shared<AdSourcesConfiguration>(DefaultJson);
    }

    const std::shared_ptr<IHttpGetRequest> request = co_await CreateRequestAsync(campaign);
    if (CrossPromoDebug::IsOn()) LogRequest(WithoutPassword(CompleteUrlOf(*request)));
    const auto response = co_await SendInTimeAsync(request, signal);
    const std::string body = response->Body().value_or("");
    LogRequest(Format("GetAdSourcesConfigurationAsync: rc = {0}; body = {1}", response->ResponseCode(), body));
    if (response->ResponseCode() != Tambrel::HttpResponseCode::Ok) co_return nullptr;
    co_return std::make_shared<AdSourcesConfiguration>(body);
}

Task<std::shared_ptr<Tambrel::IHttpGetResponse>> ApiClient::SendInTimeAsync(std::shared_ptr<IHttpGetRequest> request,
                                                                            CancellationSignal signal) const {
    // Cancelled by the caller's signal or by the time limit, whichever comes first.
    const CancellationSource stop({signal});
    stop.CancelAfter(patienceSeconds);
    try {
        co_return co_await request->SendAsync(stop.Signal());
    } catch (const Cancelled&) {
        // Tells the two causes apart. If the caller cancelled, this throws Cancelled and the retry
        // loop ends; otherwise the time ran out, and the plain Error below lets the loop try once
        // more.
        signal.ThrowIfCancelled();
        throw Error("The server takes too long to answer.");
    }
}

// Takes the campaign by value, so that the coroutine has its own copy after each wait.
Task<std::shared_ptr<IHttpGetRequest>> ApiClient::CreateRequestAsync(std::string campaign) {
    const std::string vendorId, idKey = "advertising_id";  // this platform has no identifier for each vendor
    LogRequest("IDFV: " + vendorId);
    LogRequest("Id key: " + idKey);
    const std::string advertisingId = co_await advertisingIdentifierService.GetAdvertisingIdentifierAsync();
    LogRequest("Advertising id: " + advertisingId);
    const std::string deviceId = co_await Tambrel::DeviceInfo::RequestDeviceIdAsync();

    const auto request = WaterfallHttpClient.Get(InternalSettings::Instance().ConfigurationUrl());
    const auto set = [&request](const char* key, const auto& value) {
        Tambrel::HttpRequestExtensions::SetParameter(request, key, value);
    };
    const Vector2Int screen = Application::ScreenSize();
    set("campaign", campaign);
    set("width", screen.x);
    set("height", screen.y);
    set("idfv", vendorId);
    set("idKey", idKey);
    set("idValue", advertisingId);
    set("DeviceId", deviceId);
    co_return request;
}

}  // namespace CrossPromo::V2
