#include "engine/web/Transfer.h"

#include "engine/core/Text.h"
#include "engine/storage/Files.h"
#include "engine/web/WebAddress.h"

#include <cerrno>

namespace Engine {

WebQuestion& Transfer::Question() {
    if (hasBegun || isDone) throw InvalidOperation("The request was sent or aborted already.");
    return question;
}

Task<> Transfer::Begin() {
    const bool isLocal = LocalFileOf(Question().address).has_value();
    if (!isLocal && !IsServerAddress(question.address)) {
        const std::string plain = WithoutQuery(question.address);
        throw ArgumentError("This is the address of neither a web server nor a local file: " + plain, "address");
    }
    const std::lock_guard lock(mutex);
    if (isLocal || question.file) question.mostBytes = WebRequest::mostFileBytes;
    if (question.file) {
        file = std::fopen(question.file->c_str(), "wbe");
        if (!file) throw FileError::FromSystem(errno, *question.file);
    }
    hasBegun = true;
    return ended.Task();
}

bool Transfer::Abort() {
    const bool wasUnderWay = hasBegun && !isDone;
    End(WebRequest::noAnswer, "The request was aborted.");
    return wasUnderWay;
}

const WebAnswer& Transfer::Answer() const {
    static const WebAnswer notYet;
    return isDone ? answer : notYet;
}

void Transfer::TakeHeaderLine(std::string_view line) {
    const std::lock_guard lock(mutex);
    if (isDone) return;
    if (line.starts_with("HTTP/")) {  // what came before was a redirect's or a proxy's
        answer.headers = {};
    } else if (const size_t colon = line.find(':'); colon != std::string_view::npos) {
        const std::string name = Trim(line.substr(0, colon)), value = Trim(line.substr(colon + 1));
        const std::string* earlier = answer.headers.Find(name);
        answer.headers.Set(name, earlier ? *earlier + ", " + value : value);
    }
}

bool Transfer::TakeBody(std::string_view bytes) {
    std::unique_lock lock(mutex);
    if (isDone) return false;
    bodyBytes += bytes.size();
    if (bodyBytes > question.mostBytes) {
        lock.unlock();
        End(WebRequest::noAnswer, "The answer is too long.");
        return false;
    }
    if (!file) answer.body += bytes;
    else if (std::fwrite(bytes.data(), 1, bytes.size(), file) != bytes.size()) NoteFileError();
    return !fileError;
}

void Transfer::NoteFileError() {
    if (!fileError) fileError = std::make_exception_ptr(FileError::FromSystem(errno, *question.file));
}

void Transfer::End(int status, std::string error) {
    std::unique_lock lock(mutex);
    if (isDone) return;
    if (file && std::fclose(std::exchange(file, nullptr)) != 0) NoteFileError();
    if (fileError) answer = {.error = MessageOf(fileError)};
    else if (status == WebRequest::noAnswer) answer = {.error = std::move(error)};
    else answer.status = status;
    if (answer.status >= 400) answer.error = "The answer has the status " + std::to_string(status) + ".";
    if (!answer.error.empty()) answer.error.insert(0, WithoutQuery(question.address) + ": ");
    isDone = true;
    lock.unlock();
    fileError ? ended.TrySetError(fileError) : ended.TrySet();
}

}  // namespace Engine
