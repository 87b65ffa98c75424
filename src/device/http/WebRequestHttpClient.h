#pragma once
#include "device/http/IHttpClient.h"

namespace Tambrel {

// The HTTP client on the engine's web requests. It sets no time-out: callers bound a send with their signal.
class WebRequestHttpClient final : public IHttpClient {
public:
    explicit WebRequestHttpClient(const std::string& endpoint);

    const std::string& Endpoint() const { return endpoint; }  // without slashes at its end

    Engine::WebHeaders& Headers() override { return headers; }
    std::shared_ptr<IHttpGetRequest> Get(const std::string& url) override;
    std::shared_ptr<IHttpPostRequest> Post(const std::string& url, std::string postData) override;
    std::shared_ptr<IHttpDownloadFileRequest> DownloadFile(const std::string& url, std::string outputPath) override;

private:
    template <class Interface>
    class HttpRequest;
    class HttpGetRequest;
    class HttpPostRequest;
    class HttpDownloadFileRequest;

    std::string GetCompleteUrl(const std::string& url) const;

    std::string endpoint;
    Engine::WebHeaders headers;
};

}  // namespace Tambrel
