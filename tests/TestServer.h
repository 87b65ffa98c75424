#pragma once
#include "StepUntil.h"

#include <httplib.h>

#include <chrono>
#include <condition_variable>
#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

// A real web server on loopback that a test has to itself. It answers 404 to what it wasn't told about.
//
//     TestServer server;
//     server.Answer("/manifest", 200, "{}", {{"ETag", "\"1\""}});
//     Fetch(server / "/manifest");
//     ASSERT_TRUE(StepUntil(runtime, [&] { return isFetched; }));
//     EXPECT_EQ(server.Requests().at(0).Header("If-None-Match"), "\"\"");
class TestServer {
public:
    using Handler = std::function<void(const httplib::Request&, httplib::Response&)>;

    struct Request {
        std::string method, path;
        std::string target;  // the path with its query, as it was sent
        httplib::Headers headers;
        httplib::Params parameters;
        std::string body;

        bool HasHeader(const std::string& name) const { return headers.count(name) > 0; }
        std::string Header(const std::string& name) const { return HasHeader(name) ? headers.find(name)->second : ""; }
    };

    TestServer() {
        server.set_keep_alive_max_count(1);  // an open connection would hold up the end
        server.Get(".*", std::bind_front(&TestServer::Handle, this));
        server.Post(".*", std::bind_front(&TestServer::Handle, this));
        port = server.bind_to_any_port("127.0.0.1");
        if (port < 0) throw std::runtime_error("No port for the test's server could be had.");
        thread = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield();
    }
    TestServer(const TestServer&) = delete;
    TestServer& operator=(const TestServer&) = delete;
    ~TestServer() {
        Release();
        server.stop();
        thread.join();
    }

    std::string Address() const { return "http://127.0.0.1:" + std::to_string(port); }
    std::string operator/(const std::string& path) const { return Address() + path; }

    // Each of these replaces what the path did before. Handlers run on the server's threads, for GET and POST alike.
    void On(const std::string& path, Handler handler) {
        const std::lock_guard lock(mutex);
        handlers[path] = std::move(handler);
    }
    void Answer(const std::string& path, int status, std::string body = {}, httplib::Headers headers = {}) {
        On(path, [=](const httplib::Request&, httplib::Response& response) {
            response.status = status;
            response.headers.insert(headers.begin(), headers.end());
            response.body = body;
        });
    }
    // Says nothing until `Release`, and then 200 with the body.
    void StaySilent(const std::string& path, std::string body = {}) {
        On(path, [this, body](const httplib::Request&, httplib::Response& response) {
            WaitForRelease();
            response.body = body;
        });
    }
    // Says 200 and sends the first half of the body. Then it hangs up: at once, or only after `Release`.
    void CutOff(const std::string& path, std::string body, bool hangsFirst = false) {
        On(path, [this, body, hangsFirst](const httplib::Request&, httplib::Response& response) {
            const auto provide = [this, body, hangsFirst](size_t, size_t, httplib::DataSink& sink) {
                sink.write(body.data(), body.size() / 2);
                if (hangsFirst) WaitForRelease();
                return false;
            };
            response.set_content_provider(body.size(), "application/octet-stream", provide);
        });
    }
    void Release() {
        const std::lock_guard lock(mutex);
        isReleased = true;
        hasChanged.notify_all();
    }

    // All that came so far, in order.
    std::vector<Request> Requests() const {
        const std::lock_guard lock(mutex);
        return requests;
    }

private:
    void Handle(const httplib::Request& request, httplib::Response& response) {
        std::unique_lock lock(mutex);
        requests.push_back(
            {request.method, request.path, request.target, request.headers, request.params, request.body});
        const Handler handler = handlers[request.path];
        lock.unlock();
        if (handler) handler(request, response);
        else response.status = 404;
    }
    void WaitForRelease() {
        std::unique_lock lock(mutex);
        hasChanged.wait(lock, [this] { return isReleased; });
    }

    // Before any thread runs: a proxy of the machine would never find us.
    static inline const int avoidsProxies = setenv("no_proxy", "127.0.0.1", 1);

    mutable std::mutex mutex;
    std::condition_variable hasChanged;
    std::map<std::string, Handler> handlers;
    std::vector<Request> requests;
    bool isReleased = false;
    httplib::Server server;
    int port = 0;
    std::thread thread;
};
