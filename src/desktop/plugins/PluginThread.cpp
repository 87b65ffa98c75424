#include "desktop/plugins/PluginThread.h"

#include "engine/bridge/JavaMachine.h"
#include "engine/core/Log.h"
#include "engine/core/Run.h"

#include <condition_variable>
#include <deque>
#include <thread>

using namespace Engine;

namespace Desktop {

namespace {

class PluginCalls {
public:
    ~PluginCalls() { Stop(); }

    void Add(std::function<void()> call) {
        const std::lock_guard lock(mutex);
        if (isStopped) return;
        calls.push_back(std::move(call));
        ++unfinished;
        if (!thread.joinable()) thread = std::thread([this] { Run(); });
        hasChanged.notify_all();
    }

    void Finish() {
        std::unique_lock lock(mutex);
        hasChanged.wait(lock, [this] { return unfinished == 0; });
    }

    void Stop() {
        Finish();
        {
            const std::lock_guard lock(mutex);
            isStopped = true;
            hasChanged.notify_all();
        }
        if (thread.joinable()) thread.join();
    }

private:
    void Run() {
        JavaMachine::AttachCurrentThread();
        while (std::function<void()> call = TakeNext()) {
            try {
                call();
            } catch (...) {
                Log::Error("A call on the plug-ins' thread failed: " + MessageOf(std::current_exception()));
            }
            call = nullptr;  // what it holds goes before it counts as finished
            const std::lock_guard lock(mutex);
            --unfinished;
            hasChanged.notify_all();
        }
    }

    std::function<void()> TakeNext() {
        std::unique_lock lock(mutex);
        hasChanged.wait(lock, [this] { return isStopped || !calls.empty(); });
        if (calls.empty()) return nullptr;
        std::function<void()> call = std::move(calls.front());
        calls.pop_front();
        return call;
    }

    std::mutex mutex;
    std::condition_variable hasChanged;
    std::deque<std::function<void()>> calls;
    int unfinished = 0;
    bool isStopped = false;
    std::thread thread;
};
PerRun<PluginCalls> pluginCalls;

}  // namespace

void PluginThread::Post(std::function<void()> call) {
    if (!call) throw ArgumentMissing("call");
    pluginCalls->Add(std::move(call));
}

void PluginThread::CallBack(JavaReference proxy, JavaArguments arguments) {
    if (proxy) Post([proxy, arguments] { proxy->Call("OnCallback", arguments); });
}

void PluginThread::Finish() { pluginCalls->Finish(); }
void PluginThread::Stop() { pluginCalls->Stop(); }

}  // namespace Desktop
