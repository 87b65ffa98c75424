#pragma once
#include "engine/tasks/Task.h"
#include "engine/web/WebHeaders.h"

#include <memory>
#include <string>

namespace Engine {

class Transfer;

// One question to a server, and its answer.
//
//     WebRequest request = WebRequest::Get(address);
//     request.SetTimeOut(15);
//     co_await request.Send();
//     if (!request.IsNetworkError() && !request.IsHttpError()) Read(request.Body());
//
// Transfers have a thread of their own and go on while the main thread is blocked. Redirects are followed, compressed
// answers unpacked and certificates checked. "file://" and "jar:file://" read a local file, with the status 200 or 404;
// no redirect leads there. A request that goes is aborted.
//
// Nobody can send more than these bytes, counted after unpacking: a longer answer is a network error.
class WebRequest {
public:
    static constexpr size_t mostTextBytes = 2 << 20, mostFileBytes = 50 << 20;  // a local file counts as one
    static constexpr int noAnswer = -1;

    static WebRequest Get(std::string address);
    // The body goes into the file as it arrives, whatever the status; it is the caller's to delete.
    static WebRequest GetToFile(std::string address, std::string file);
    static WebRequest Post(std::string address, std::string body, std::string contentType);

    WebRequest(WebRequest&&) noexcept = default;
    WebRequest& operator=(WebRequest&& other) noexcept;
    ~WebRequest();

    // Before it is sent. A name or value that would break the request apart is an ArgumentError.
    void SetHeader(const std::string& name, const std::string& value);
    // For the whole transfer; 0, as at first, waits for as long as something comes. Half a minute of silence ends any.
    void SetTimeOut(float seconds);

    // Once. The task is done when the transfer has ended, also without an answer; it fails only when the file can't
    // take the body. An address that can't be asked is an ArgumentError, a file that can't be made a FileError.
    Task<> Send();
    // Ends it as a network error, unless it is done. Nothing is written to the file afterwards. Any thread.
    void Abort();

    bool IsDone() const;
    int Status() const;  // `noAnswer` without a complete answer, even when its beginning said 200
    bool IsNetworkError() const { return IsDone() && Status() == noAnswer; }
    bool IsHttpError() const { return Status() >= 400; }
    // These three are empty until it is done.
    const std::string& ErrorText() const;  // for either kind of error, with the address
    const std::string& Body() const;       // the bytes as they came; empty when they went to a file
    const WebHeaders& ResponseHeaders() const;

    static bool IsAnyUnderWay();
    static void AbortAll();  // when a run ends

private:
    explicit WebRequest(std::string address);

    std::shared_ptr<Transfer> transfer;
};

}  // namespace Engine
