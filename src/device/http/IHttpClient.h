#pragma once
#include "engine/core/Dictionary.h"
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"
#include "engine/web/WebHeaders.h"

#include <optional>
#include <string>

namespace Tambrel {

// Asks servers, on the main thread:
//
//     const auto request = client.Get("/manifest");
//     HttpGetRequestExtensions::IfNonMatch(request, storedTag);
//     const auto response = co_await UniformRepeaterExtensions::AddUniformRepeater(request)->SendAsync(signal);
//     if (response->ResponseCode() == HttpResponseCode::Ok) Read(*response->Body());
//
// A status of 404 or 500 is an answer like any other, and a transfer without a complete answer has the code -1.

struct HttpResponseCode {
    static constexpr int Ok = 200, NotModified = 304, BadRequest = 400;
};

class IHttpResponse {
public:
    virtual ~IHttpResponse() = default;
    virtual int ResponseCode() const = 0;
    virtual const Engine::WebHeaders& Headers() const = 0;
};

// An entity tag comes without its quotes, as `IfNonMatch` takes it. A weak one, W/"…", stays as it is.
class IHttpGetResponse : public IHttpResponse {
public:
    virtual std::optional<std::string> ETag() const = 0;
    virtual const std::optional<std::string>& Body() const = 0;
};

class IHttpPostResponse : public IHttpResponse {
public:
    virtual std::optional<std::string> ETag() const = 0;
    virtual const std::optional<std::string>& Body() const = 0;
};

class IHttpDownloadFileResponse : public IHttpResponse {
public:
    virtual std::optional<std::string> ETag() const = 0;
    virtual const std::string& OutputPath() const = 0;  // whatever the code: only that tells whether the file is there
};

// May be sent any number of times, one after the other. A send goes on when the operation is gone.
template <class T>
class IHttpOperation {
public:
    using Response = T;

    virtual ~IHttpOperation() = default;
    virtual Engine::Task<std::shared_ptr<T>> SendAsync(Engine::CancellationSignal signal) = 0;
};

class IHttpClient;
using HttpParameters = Engine::Dictionary<std::string, std::string>;

template <class T>
class IHttpRequest : public IHttpOperation<T> {
public:
    virtual IHttpClient& HttpClient() const = 0;
    virtual Engine::WebHeaders& Headers() = 0;  // at first, those that the client had when it made the request
    virtual HttpParameters& Parameters() = 0;   // of the query
    virtual const std::string& Url() const = 0;
};

class IHttpGetRequest : public IHttpRequest<IHttpGetResponse> {};

class IHttpPostRequest : public IHttpRequest<IHttpPostResponse> {
public:
    virtual const std::string& PostData() const = 0;
    virtual void SetPostData(std::string postData) = 0;
};

// The file is there afterwards only when the server sent all of it.
class IHttpDownloadFileRequest : public IHttpRequest<IHttpDownloadFileResponse> {
public:
    virtual const std::string& OutputPath() const = 0;
};

class IHttpClient {
public:
    virtual ~IHttpClient() = default;

    virtual Engine::WebHeaders& Headers() = 0;  // for every request made from now on
    // A url that begins with "/" is on the client's endpoint.
    virtual std::shared_ptr<IHttpGetRequest> Get(const std::string& url) = 0;
    virtual std::shared_ptr<IHttpPostRequest> Post(const std::string& url, std::string postData) = 0;
    virtual std::shared_ptr<IHttpDownloadFileRequest> DownloadFile(const std::string& url, std::string outputPath) = 0;
};

}  // namespace Tambrel
