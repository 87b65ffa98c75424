#include "engine/web/WebRequest.h"

#include "engine/web/Transfer.h"
#include "engine/web/TransferThread.h"

#include <algorithm>

namespace Engine {

WebRequest::WebRequest(std::string address) : transfer(std::make_shared<Transfer>()) {
    transfer->Question().address = std::move(address);
}

WebRequest WebRequest::Get(std::string address) { return WebRequest(std::move(address)); }

WebRequest WebRequest::GetToFile(std::string address, std::string file) {
    WebRequest request(std::move(address));
    request.transfer->Question().file = std::move(file);
    return request;
}

WebRequest WebRequest::Post(std::string address, std::string body, std::string contentType) {
    WebRequest request(std::move(address));
    request.transfer->Question().body = std::move(body);
    request.SetHeader("Content-Type", contentType);
    return request;
}

WebRequest& WebRequest::operator=(WebRequest&& other) noexcept {
    if (this == &other) return *this;
    Abort();
    transfer = std::move(other.transfer);
    return *this;
}

WebRequest::~WebRequest() { Abort(); }

void WebRequest::SetHeader(const std::string& name, const std::string& value) {
    const auto breaksName = [](unsigned char c) { return c <= ' ' || c == ':' || c > '~'; };
    const auto breaksValue = [](char c) { return c == '\r' || c == '\n' || c == '\0'; };
    if (name.empty() || std::ranges::any_of(name, breaksName)) throw ArgumentError("No header has this name.", "name");
    if (std::ranges::any_of(value, breaksValue)) {
        throw ArgumentError("The header \"" + name + "\" must stay on one line.", "value");
    }
    transfer->Question().headers.Set(name, value);
}

void WebRequest::SetTimeOut(float seconds) { transfer->Question().timeOutSeconds = seconds; }

Task<> WebRequest::Send() {
    Task<> ended = transfer->Begin();
    TransferThread::Add(transfer);
    return ended;
}

void WebRequest::Abort() {
    if (transfer && transfer->Abort()) TransferThread::Wake();
}

bool WebRequest::IsDone() const { return transfer->IsDone(); }
int WebRequest::Status() const { return transfer->Answer().status; }
const std::string& WebRequest::ErrorText() const { return transfer->Answer().error; }
const std::string& WebRequest::Body() const { return transfer->Answer().body; }
const WebHeaders& WebRequest::ResponseHeaders() const { return transfer->Answer().headers; }

bool WebRequest::IsAnyUnderWay() { return TransferThread::IsBusy(); }
void WebRequest::AbortAll() { TransferThread::AbortAll(); }

}  // namespace Engine
