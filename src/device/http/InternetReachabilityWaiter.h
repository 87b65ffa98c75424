#pragma once
#include "device/http/IHttpPolicy.h"
#include "device/http/TaskExtensions.h"

namespace Tambrel {

// Sends as soon as there is a network. One that is lost afterwards is the wrapped operation's business.
template <class T>
class InternetReachabilityWaiter final : public IHttpPolicy<T> {
public:
    explicit InternetReachabilityWaiter(std::shared_ptr<IHttpOperation<T>> operation)
        : operation(std::move(operation)) {}

    Engine::Task<std::shared_ptr<T>> SendAsync(Engine::CancellationSignal signal) override {
        const std::shared_ptr<IHttpOperation<T>> wrapped = operation;  // this may go meanwhile
        co_await TaskExtensions::WaitForInternetReachableAsync(signal);
        co_return co_await wrapped->SendAsync(signal);
    }

private:
    std::shared_ptr<IHttpOperation<T>> operation;
};

struct InternetReachabilityWaiterExtensions {
    template <class Operation>
    static auto AddInternetReachabilityWaiter(std::shared_ptr<Operation> operation) {
        return std::make_shared<InternetReachabilityWaiter<typename Operation::Response>>(std::move(operation));
    }
};

}  // namespace Tambrel
