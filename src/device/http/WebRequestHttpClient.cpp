#include "device/http/WebRequestHttpClient.h"

#include "device/http/EntityTag.h"
#include "device/http/HttpExtensions.h"
#include "engine/core/Log.h"
#include "engine/tasks/Waiting.h"
#include "engine/web/WebAddress.h"
#include "engine/web/WebRequest.h"

#include <filesystem>

using namespace Engine;

namespace Tambrel {

namespace {

WebHeaders GetResponseHeaders(const WebRequest& done) {
    WebHeaders headers = done.ResponseHeaders();
    if (const std::string* tag = headers.Find("ETag")) headers.Set("ETag", EntityTag::FromHeader(*tag));
    return headers;
}

template <class Interface>
class HttpResponse : public Interface {
public:
    explicit HttpResponse(const WebRequest& done) : code(done.Status()), headers(GetResponseHeaders(done)) {}

    int ResponseCode() const override { return code; }
    const WebHeaders& Headers() const override { return headers; }
    std::optional<std::string> ETag() const override {
        const std::string* tag = headers.Find("ETag");
        return tag && EntityTag::CanBeSentBack(*tag) ? std::optional(*tag) : std::nullopt;
    }

private:
    int code;
    WebHeaders headers;
};

template <class Interface>
class HttpTextResponse final : public HttpResponse<Interface> {
public:
    explicit HttpTextResponse(const WebRequest& done) : HttpResponse<Interface>(done), body(done.Body()) {}
    const std::optional<std::string>& Body() const override { return body; }

private:
    std::optional<std::string> body;
};
using HttpGetResponse = HttpTextResponse<IHttpGetResponse>;
using HttpPostResponse = HttpTextResponse<IHttpPostResponse>;

class HttpDownloadFileResponse final : public HttpResponse<IHttpDownloadFileResponse> {
public:
    HttpDownloadFileResponse(const WebRequest& done, std::string path) : HttpResponse(done), path(std::move(path)) {}
    const std::string& OutputPath() const override { return path; }

private:
    std::string path;
};

// Deletes a download however its send ends, also with the game, unless it is kept.
class UnfinishedDownload {
public:
    explicit UnfinishedDownload(std::string path) : path(std::move(path)) {}
    ~UnfinishedDownload() {
        std::error_code ignored;
        if (!isKept && std::filesystem::is_regular_file(path, ignored)) std::filesystem::remove(path, ignored);
    }
    UnfinishedDownload(const UnfinishedDownload&) = delete;
    UnfinishedDownload& operator=(const UnfinishedDownload&) = delete;

    void Keep() { isKept = true; }

private:
    std::string path;
    bool isKept = false;
};

// The caller's request aborts when an error or a cancellation leaves its scope.
Task<> SendWebRequestAsync(WebRequest& request, WebHeaders headers, CancellationSignal signal) {
    constexpr float pollingSeconds = 0.1f;
    for (const auto& [name, value] : headers) request.SetHeader(name, value);
    const Task<> transfer = request.Send();
    while (!transfer.IsOver()) co_await Delay(pollingSeconds, signal);
    transfer.Result();
    if (request.IsNetworkError()) Log::Error("Network exception");
    if (!request.ErrorText().empty()) Log::Warning(request.ErrorText());
}

template <class Interface, class Made>
Task<std::shared_ptr<Interface>> SendForText(WebRequest given, WebHeaders headers, CancellationSignal signal) {
    WebRequest request = std::move(given);  // a variable goes before the task is over, a parameter after it
    co_await SendWebRequestAsync(request, std::move(headers), signal);
    co_return std::make_shared<Made>(request);
}

Task<std::shared_ptr<IHttpDownloadFileResponse>> SendForFile(std::string url, std::string path, WebHeaders headers,
                                                             CancellationSignal signal) {
    UnfinishedDownload file(path);
    WebRequest request = WebRequest::GetToFile(url, path);
    co_await SendWebRequestAsync(request, std::move(headers), signal);
    const int code = request.Status();
    if (code >= 0 && code != HttpResponseCode::NotModified && code < HttpResponseCode::BadRequest) file.Keep();
    co_return std::make_shared<HttpDownloadFileResponse>(request, path);
}

}  // namespace

template <class Interface>
class WebRequestHttpClient::HttpRequest : public Interface {
public:
    HttpRequest(WebRequestHttpClient& client, const std::string& url)
        : httpClient(client), headers(client.headers), url(client.GetCompleteUrl(url)) {}

    IHttpClient& HttpClient() const override { return httpClient; }
    WebHeaders& Headers() override { return headers; }
    HttpParameters& Parameters() override { return parameters; }
    const std::string& Url() const override { return url; }

protected:
    std::string BuildUrl() const {
        std::string built = url;
        for (const auto& [key, value] : parameters) {
            built += built.find('?') == std::string::npos ? '?' : '&';
            built += EscapeForAddress(key) + "=" + EscapeForAddress(value);
        }
        return built;
    }

private:
    IHttpClient& httpClient;
    WebHeaders headers;
    HttpParameters parameters;
    std::string url;
};

class WebRequestHttpClient::HttpGetRequest final : public HttpRequest<IHttpGetRequest> {
public:
    using HttpRequest::HttpRequest;

    Task<std::shared_ptr<Response>> SendAsync(CancellationSignal signal) override {
        return SendForText<Response, HttpGetResponse>(WebRequest::Get(BuildUrl()), Headers(), std::move(signal));
    }
};

class WebRequestHttpClient::HttpPostRequest final : public HttpRequest<IHttpPostRequest> {
public:
    HttpPostRequest(WebRequestHttpClient& client, const std::string& url, std::string postData)
        : HttpRequest(client, url), postData(std::move(postData)) {}

    const std::string& PostData() const override { return postData; }
    void SetPostData(std::string data) override { postData = std::move(data); }

    // A "Content-Type" among the headers takes the place of this one.
    Task<std::shared_ptr<Response>> SendAsync(CancellationSignal signal) override {
        return SendForText<Response, HttpPostResponse>(WebRequest::Post(BuildUrl(), postData, "application/json"),
                                                       Headers(), std::move(signal));
    }

private:
    std::string postData;
};

class WebRequestHttpClient::HttpDownloadFileRequest final : public HttpRequest<IHttpDownloadFileRequest> {
public:
    HttpDownloadFileRequest(WebRequestHttpClient& client, const std::string& url, std::string outputPath)
        : HttpRequest(client, url), outputPath(std::move(outputPath)) {}

    const std::string& OutputPath() const override { return outputPath; }

    Task<std::shared_ptr<Response>> SendAsync(CancellationSignal signal) override {
        return SendForFile(BuildUrl(), outputPath, Headers(), std::move(signal));
    }

private:
    std::string outputPath;
};

WebRequestHttpClient::WebRequestHttpClient(const std::string& given)
    : endpoint(given.substr(0, given.find_last_not_of('/') + 1)) {}

std::shared_ptr<IHttpGetRequest> WebRequestHttpClient::Get(const std::string& url) {
    return std::make_shared<HttpGetRequest>(*this, url);
}

std::shared_ptr<IHttpPostRequest> WebRequestHttpClient::Post(const std::string& url, std::string postData) {
    return std::make_shared<HttpPostRequest>(*this, url, std::move(postData));
}

std::shared_ptr<IHttpDownloadFileRequest> WebRequestHttpClient::DownloadFile(const std::string& url,
                                                                             std::string outputPath) {
    return std::make_shared<HttpDownloadFileRequest>(*this, url, std::move(outputPath));
}

std::string WebRequestHttpClient::GetCompleteUrl(const std::string& url) const {
    if (url.empty()) throw ArgumentMissing("url");
    return url.front() == '/' ? endpoint + url : url;
}

}  // namespace Tambrel
