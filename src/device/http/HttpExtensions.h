#pragma once
#include "device/http/EntityTag.h"
#include "device/http/IHttpClient.h"

namespace Tambrel {

// Short ways to what callers do with clients, requests and responses. Those that change a request hand it back, so that
// calls chain.

namespace Details {
inline std::optional<std::string> TextIfAny(const std::string* text) {
    return text ? std::optional(*text) : std::nullopt;
}
}  // namespace Details

struct HttpClientExtensions {
    static std::optional<std::string> GetHeader(IHttpClient& client, const std::string& key) {
        return Details::TextIfAny(client.Headers().Find(key));
    }
    static void SetHeader(IHttpClient& client, const std::string& key, std::string value) {
        client.Headers().Set(key, std::move(value));
    }
    static void SetBasicAuthorizationToken(IHttpClient& client, const std::string& token) {
        SetHeader(client, "Authorization", "Basic " + token);
    }
};

// An empty key is an error. Setting no value changes nothing.
struct HttpRequestExtensions {
    template <class Request>
    static std::optional<std::string> GetHeader(const std::shared_ptr<Request>& request, const std::string& key) {
        return Details::TextIfAny(request->Headers().Find(Checked(key)));
    }
    template <class Request>
    static std::shared_ptr<Request> SetHeader(std::shared_ptr<Request> request, const std::string& key,
                                              const std::optional<std::string>& value) {
        Checked(key);
        if (value) request->Headers().Set(key, *value);
        return request;
    }

    template <class Request>
    static std::optional<std::string> GetParameter(const std::shared_ptr<Request>& request, const std::string& key) {
        return Details::TextIfAny(request->Parameters().Find(Checked(key)));
    }
    template <class Request>
    static std::shared_ptr<Request> SetParameter(std::shared_ptr<Request> request, const std::string& key,
                                                 const std::optional<std::string>& value) {
        Checked(key);
        if (value) request->Parameters()[key] = *value;
        return request;
    }
    template <class Request>
    static std::shared_ptr<Request> SetParameter(std::shared_ptr<Request> request, const std::string& key, int value) {
        return SetParameter(std::move(request), key, std::to_string(value));
    }

    // Takes over the one that the client has now.
    template <class Request>
    static std::shared_ptr<Request> UseAuthorizationHeader(std::shared_ptr<Request> request) {
        const auto value = HttpClientExtensions::GetHeader(request->HttpClient(), "Authorization");
        if (value && !value->empty()) request->Headers().Set("Authorization", *value);
        return request;
    }

private:
    static const std::string& Checked(const std::string& key) {
        if (key.empty()) throw Engine::ArgumentMissing("key");
        return key;
    }
};

struct HttpGetRequestExtensions {
    // Without a tag it sends an empty one, which matches nothing.
    static std::shared_ptr<IHttpGetRequest> IfNonMatch(std::shared_ptr<IHttpGetRequest> request,
                                                       const std::optional<std::string>& eTag) {
        request->Headers().Set("If-None-Match", EntityTag::ToHeader(eTag.value_or("")));
        return request;
    }
};

struct HttpDownloadFileRequestExtensions {
    static std::shared_ptr<IHttpDownloadFileRequest> IfNonMatch(std::shared_ptr<IHttpDownloadFileRequest> request,
                                                                const std::optional<std::string>& eTag) {
        if (eTag) request->Headers().Set("If-None-Match", EntityTag::ToHeader(*eTag));
        return request;
    }
};

struct HttpResponseExtensions {
    static std::optional<std::string> GetHeader(const IHttpResponse& response, const std::string& key) {
        return Details::TextIfAny(response.Headers().Find(key));
    }
};

struct HttpOperationExtensions {
    // Never cancelled.
    template <class Operation>
    static auto SendAsync(const std::shared_ptr<Operation>& operation) {
        return operation->SendAsync({});
    }
};

}  // namespace Tambrel
