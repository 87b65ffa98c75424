#pragma once
#include "framework/services/IServiceContainer.h"

#include <memory>
#include <tuple>

namespace Tambrel {

// Makes a service from the services that its constructor takes, in this order.
template <class TService, class... Needed>
std::unique_ptr<TService> Make(IServiceProvider& from) {
    // Braces, so that they are made from left to right.
    const std::tuple<Needed&...> needed{from.GetRequiredService<Needed>()...};
    return std::apply([](Needed&... services) { return std::make_unique<TService>(services...); }, needed);
}

template <class TService, class TInterface, class... Needed>
void Add(IServiceContainer& container) {
    container.AddSingletonService<TService, TInterface>(&Make<TService, Needed...>);
}

}  // namespace Tambrel
