#include "engine/web/TransferThread.h"

#include "engine/core/Run.h"
#include "engine/core/Text.h"
#include "engine/storage/Files.h"
#include "engine/web/Transfer.h"
#include "engine/web/WebAddress.h"

#include <curl/curl.h>

#include <algorithm>
#include <cmath>
#include <condition_variable>
#include <filesystem>
#include <list>
#include <thread>

namespace Engine {

namespace {

// A transfer as libcurl carries it out.
class CurlTransfer {
public:
    CurlTransfer(CURLM* all, std::shared_ptr<Transfer> given) : all(all), transfer(std::move(given)) {
        const WebQuestion& question = transfer->Asked();
        if (!SetAddress(question.address)) return;
        SetHeaders(question.headers);
        if (question.body) {
            curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(question.body->size()));
            curl_easy_setopt(handle, CURLOPT_POSTFIELDS, question.body->data());
        }
        curl_easy_setopt(handle, CURLOPT_TIMEOUT_MS, std::lround(std::ceil(question.timeOutSeconds * 1000)));
        // However long it may take, a server that falls silent has gone.
        constexpr long longestSilence = 30, leastBytesPerSecond = 100;  // seconds
        curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, longestSilence);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, longestSilence);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, leastBytesPerSecond);
        curl_easy_setopt(handle, CURLOPT_ACCEPT_ENCODING, "");  // all that can be unpacked
        // What says that it is longer isn't begun: on a phone, the player pays for it.
        curl_easy_setopt(handle, CURLOPT_MAXFILESIZE_LARGE, static_cast<curl_off_t>(question.mostBytes));
        curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);  // an abort doesn't wait for a name server
        curl_easy_setopt(handle, CURLOPT_ERRORBUFFER, errorText);
        curl_easy_setopt(handle, CURLOPT_PRIVATE, this);
        curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, &OnHeader);
        curl_easy_setopt(handle, CURLOPT_HEADERDATA, transfer.get());
        curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &OnBody);
        curl_easy_setopt(handle, CURLOPT_WRITEDATA, transfer.get());
        if (curl_multi_add_handle(all, handle) != CURLM_OK) End(CURLE_FAILED_INIT);
    }
    ~CurlTransfer() {
        curl_multi_remove_handle(all, handle);
        curl_easy_cleanup(handle);
        curl_slist_free_all(headers);
    }
    CurlTransfer(const CurlTransfer&) = delete;
    CurlTransfer& operator=(const CurlTransfer&) = delete;

    bool IsDone() const { return transfer->IsDone(); }

    void End(CURLcode result) {
        long status = 200;
        if (!isLocal) curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        if (result == CURLE_OK) transfer->End(static_cast<int>(status));
        else transfer->End(WebRequest::noAnswer, *errorText ? errorText : curl_easy_strerror(result));
    }

private:
    bool SetAddress(const std::string& address) {
        const std::optional<std::string> file = LocalFileOf(address);
        isLocal = file.has_value();
        if (!isLocal) {
            curl_easy_setopt(handle, CURLOPT_URL, address.c_str());
            curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
            curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 32L);
            curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
            return true;
        }
        if (!Files::Exists(*file)) {
            transfer->End(404);
            return false;
        }
        const std::string path = ReplaceAll(EscapeForAddress(std::filesystem::absolute(*file).string()), "%2F", "/");
        curl_easy_setopt(handle, CURLOPT_URL, ("file://" + path).c_str());
        return true;
    }

    void SetHeaders(const WebHeaders& given) {
        headers = curl_slist_append(headers, "Expect:");  // saves a round trip before a long body
        for (const auto& [name, value] : given) {
            headers = curl_slist_append(headers, (value.empty() ? name + ";" : name + ": " + value).c_str());
        }
        curl_easy_setopt(handle, CURLOPT_HTTPHEADER, headers);
    }

    static size_t OnHeader(char* bytes, size_t, size_t count, void* transfer) {
        static_cast<Transfer*>(transfer)->TakeHeaderLine({bytes, count});
        return count;
    }
    static size_t OnBody(char* bytes, size_t, size_t count, void* transfer) {
        return static_cast<Transfer*>(transfer)->TakeBody({bytes, count}) ? count : 0;
    }

    CURLM* all;
    std::shared_ptr<Transfer> transfer;
    CURL* handle = curl_easy_init();
    curl_slist* headers = nullptr;
    char errorText[CURL_ERROR_SIZE] = {};
    bool isLocal = false;
};

// Lives as long as the process, like its thread.
struct TransferList {
    std::mutex mutex;
    std::condition_variable hasChanged;
    std::vector<std::shared_ptr<Transfer>> arriving;
    std::vector<std::shared_ptr<Transfer>> underWay;  // those too
    CURLM* all = nullptr;                             // only the thread uses it, except to wake it
    bool hasThread = false, isResting = true;

    void Run() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        {
            const std::lock_guard lock(mutex);
            all = curl_multi_init();
        }
        std::list<CurlTransfer> running;
        while (true) {
            for (std::shared_ptr<Transfer>& transfer : TakeArrived(running.empty())) {
                running.emplace_back(all, std::move(transfer));
            }
            Advance();
            running.remove_if([](const CurlTransfer& transfer) { return transfer.IsDone(); });
            if (!running.empty()) curl_multi_poll(all, nullptr, 0, 1000, nullptr);
        }
    }

    std::vector<std::shared_ptr<Transfer>> TakeArrived(bool hasNothingToDo) {
        std::unique_lock lock(mutex);
        std::erase_if(underWay, [](const std::shared_ptr<Transfer>& transfer) { return transfer->IsDone(); });
        if (hasNothingToDo && arriving.empty()) {
            isResting = true;
            hasChanged.notify_all();
            hasChanged.wait(lock, [this] { return !arriving.empty(); });
        }
        return std::exchange(arriving, {});
    }

    void Advance() {
        int count = 0;
        curl_multi_perform(all, &count);
        while (const CURLMsg* message = curl_multi_info_read(all, &count)) {
            if (message->msg != CURLMSG_DONE) continue;
            void* transfer = nullptr;
            curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
            static_cast<CurlTransfer*>(transfer)->End(message->data.result);
        }
    }

    // With the mutex held.
    void Wake() {
        hasChanged.notify_all();
        if (all) curl_multi_wakeup(all);
    }
};
TransferList& TheTransfers() {
    static auto* transfers = new TransferList;
    return *transfers;
}

}  // namespace

void TransferThread::Add(std::shared_ptr<Transfer> transfer) {
    TransferList& transfers = TheTransfers();
    const std::lock_guard lock(transfers.mutex);
    transfers.underWay.push_back(transfer);
    transfers.arriving.push_back(std::move(transfer));
    transfers.isResting = false;
    if (!std::exchange(transfers.hasThread, true)) std::thread([&transfers] { transfers.Run(); }).detach();
    transfers.Wake();
}

void TransferThread::Wake() {
    TransferList& transfers = TheTransfers();
    const std::lock_guard lock(transfers.mutex);
    transfers.Wake();
}

bool TransferThread::IsBusy() {
    TransferList& transfers = TheTransfers();
    const std::lock_guard lock(transfers.mutex);
    return !std::ranges::all_of(transfers.underWay, &Transfer::IsDone);
}

void TransferThread::AbortAll() {
    TransferList& transfers = TheTransfers();
    std::unique_lock lock(transfers.mutex);
    const std::vector<std::shared_ptr<Transfer>> underWay = transfers.underWay;
    lock.unlock();
    for (const std::shared_ptr<Transfer>& transfer : underWay) transfer->Abort();
    lock.lock();
    transfers.Wake();
    // Not for ever: a worker may have sent something new meanwhile.
    transfers.hasChanged.wait_for(lock, Run::PatienceAtEnd(), [&] { return transfers.isResting; });
}

}  // namespace Engine
