#pragma once
#include "engine/web/WebRequest.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <optional>

namespace Engine {

struct WebQuestion {
    std::string address;
    WebHeaders headers;
    std::optional<std::string> body;  // makes it a POST
    std::optional<std::string> file;  // takes the answer's body
    float timeOutSeconds = 0;
    size_t mostBytes = WebRequest::mostTextBytes;  // of the answer's body
};

struct WebAnswer {
    int status = WebRequest::noAnswer;
    WebHeaders headers;
    std::string body;
    std::string error;
};

// What a WebRequest and the transfers' thread share. Use it through WebRequest.h.
class Transfer {
public:
    // The request's side.
    WebQuestion& Question();  // an error once it has begun
    Task<> Begin();
    bool Abort();  // true when it was under way
    bool IsDone() const { return isDone; }
    const WebAnswer& Answer() const;  // an empty one until it is done, and never changed afterwards

    // The thread's side. Once it is done, these change nothing.
    const WebQuestion& Asked() const { return question; }
    void TakeHeaderLine(std::string_view line);
    bool TakeBody(std::string_view bytes);  // false: no more is wanted
    void End(int status, std::string error = {});

private:
    void NoteFileError();

    WebQuestion question;
    std::atomic<bool> hasBegun = false, isDone = false;
    TaskSource<> ended;

    std::mutex mutex;  // of what follows
    WebAnswer answer;
    size_t bodyBytes = 0;
    std::FILE* file = nullptr;  // open from Begin to End
    std::exception_ptr fileError;
};

}  // namespace Engine
