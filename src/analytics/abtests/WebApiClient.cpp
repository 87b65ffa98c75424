/*
 * Fetches the manifest of the player's store over HTTP. The address is put together from the
 * tester switch, the store and the project, and the known tag goes along as a condition. Code, tag
 * and parsed body come back as a Download, which ApiClient merges.
 */
#include "analytics/abtests/WebApiClient.h"

#include "analytics/abtests/AbTestService.h"
#include "device/http/HttpExtensions.h"
#include "device/http/Repeaters.h"
#include "framework/PlatformInfo.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

// An unlisted store throws while the address is built, before a request exists.
std::string StoreNameOf(AndroidTarget target) {
    switch (target) {
        case AndroidTarget::GooglePlay: return "android";
        case AndroidTarget::Amazon: return "amazon";
        case AndroidTarget::Huawei: return "huawei";
        default: throw NotSupported("There are no A/B manifests for the store " + NameOf(target) + ".");
    }
}

}  // namespace

std::string WebApiClient::ManifestUrl() const {
    const std::string folder = AbTestService::Instance().ShouldUseTestUrl() ? "/test/" : "/";
    return folder + StoreNameOf(PlatformInfo::AndroidTarget) + "/" + projectName + ".json";
}

Task<ApiClient::Download> WebApiClient::DownloadManifestAsync(std::optional<std::string> eTag,
                                                              CancellationSignal cancellation) {
    const auto request = httpClient.Get(ManifestUrl());
    HttpGetRequestExtensions::IfNonMatch(request, eTag.value_or(""));
    const auto repeater = UniformRepeaterExtensions::AddUniformRepeater(request);
    const auto response = co_await repeater->SendAsync(cancellation);

    Download download{response->ResponseCode(), std::nullopt, response->ETag()};
    // A 304 is passed on without a manifest, and ApiClient then puts the known one back.
    if (download.httpResponseCode == HttpResponseCode::Ok)
        download.manifest = CreateManifestFromJson(response->Body().value_or(""));
    co_return download;
}

}  // namespace Analytics
