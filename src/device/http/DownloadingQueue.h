#pragma once
#include "device/http/IHttpClient.h"

namespace Tambrel {

struct DownloadFileResponse {
    int ResponseCode = 0;
    std::optional<std::string> Path;  // with 200; the file is the caller's to move or delete
    std::optional<std::string> ETag;  // with 200 and 304
};

// A wish for a file. Copies are the same wish.
class DownloadFileRequest {
public:
    // With the tag of the version that the caller has, the answer may be 304. The signal cancels the task at once, but
    // not the download.
    DownloadFileRequest(std::string url, std::string path, std::optional<std::string> eTag,
                        Engine::CancellationSignal signal = {});

    const std::string& Url() const { return url; }
    const std::string& Path() const { return path; }
    const std::optional<std::string>& ETag() const { return eTag; }
    const Engine::CancellationSignal& CancellationToken() const { return signal; }
    Engine::Task<DownloadFileResponse> Task() const { return completion.Task(); }

    // Only the first of these counts.
    void TrySetResult(DownloadFileResponse response) const { completion.TrySet(std::move(response)); }
    void TrySetCanceled() const { completion.TryCancel(); }
    void TrySetException(std::exception_ptr error) const { completion.TrySetError(std::move(error)); }

private:
    std::string url, path;
    std::optional<std::string> eTag;
    Engine::CancellationSignal signal;
    Engine::TaskSource<DownloadFileResponse> completion;
    std::shared_ptr<Engine::Subscription> cancelling;
};

// Downloads files one after the other, and asks once more after a status of 400 or more. On the main thread.
class DownloadingQueue {
public:
    explicit DownloadingQueue(IHttpClient& httpClient);  // which outlives it
    ~DownloadingQueue();                                 // cancels all that isn't done
    DownloadingQueue(const DownloadingQueue&) = delete;
    DownloadingQueue& operator=(const DownloadingQueue&) = delete;

    void Enqueue(DownloadFileRequest request);
    bool InProgress() const;

    // Cancels the transfer and all that wait. It counts from the next time that the queue starts to work.
    void SetExecutionCancellationToken(Engine::CancellationSignal signal) { executionSignal = std::move(signal); }

private:
    struct Line;
    static Engine::Task<> ExecuteAsync(std::shared_ptr<Line> line, Engine::CancellationSource stop);

    std::shared_ptr<Line> line;
    Engine::CancellationSignal executionSignal;
    Engine::CancellationSource closing;
};

}  // namespace Tambrel
