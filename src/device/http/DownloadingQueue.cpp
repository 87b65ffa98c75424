#include "device/http/DownloadingQueue.h"

#include "device/http/HttpExtensions.h"
#include "device/http/Repeaters.h"

#include <deque>

using namespace Engine;

namespace Tambrel {

DownloadFileRequest::DownloadFileRequest(std::string url, std::string path, std::optional<std::string> eTag,
                                         CancellationSignal given)
    : url(std::move(url)), path(std::move(path)), eTag(std::move(eTag)), signal(std::move(given)) {
    cancelling = std::make_shared<Subscription>(signal.OnCancel([completion = completion] { completion.TryCancel(); }));
}

// Shared with the loop, which learns only a frame later that the queue is gone.
struct DownloadingQueue::Line {
    explicit Line(IHttpClient& httpClient) : httpClient(httpClient) {}

    IHttpClient& httpClient;
    std::deque<DownloadFileRequest> waiting;
    bool inProgress = false;
};

static DownloadFileResponse ToDownloadResponse(const IHttpDownloadFileResponse& answer) {
    const int code = answer.ResponseCode();
    if (code == HttpResponseCode::Ok) return {code, answer.OutputPath(), answer.ETag()};
    if (code == HttpResponseCode::NotModified) return {code, std::nullopt, answer.ETag()};
    return {code};
}

DownloadingQueue::DownloadingQueue(IHttpClient& httpClient) : line(std::make_shared<Line>(httpClient)) {}
DownloadingQueue::~DownloadingQueue() { closing.Cancel(); }

bool DownloadingQueue::InProgress() const { return line->inProgress; }

void DownloadingQueue::Enqueue(DownloadFileRequest request) {
    line->waiting.push_back(std::move(request));
    if (!line->inProgress) ExecuteAsync(line, CancellationSource({executionSignal, closing.Signal()}));
}

Task<> DownloadingQueue::ExecuteAsync(std::shared_ptr<Line> line, CancellationSource stop) {
    line->inProgress = true;
    while (!line->waiting.empty() && !stop.Signal().IsCancelled()) {
        const DownloadFileRequest request = std::move(line->waiting.front());
        line->waiting.pop_front();
        try {
            const auto download =
                UniformRepeaterExtensions::AddUniformRepeater(HttpDownloadFileRequestExtensions::IfNonMatch(
                    line->httpClient.DownloadFile(request.Url(), request.Path()), request.ETag()));
            const auto answer = co_await download->SendAsync(stop.Signal());
            request.TrySetResult(ToDownloadResponse(*answer));
        } catch (const Cancelled&) {
            request.TrySetCanceled();
        } catch (...) {
            request.TrySetException(std::current_exception());
        }
    }
    for (const DownloadFileRequest& request : std::exchange(line->waiting, {})) request.TrySetCanceled();
    line->inProgress = false;
}

}  // namespace Tambrel
