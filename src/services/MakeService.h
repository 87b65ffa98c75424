#pragma once
#include "framework/services/IServiceContainer.h"
#include "framework/services/IServiceProvider.h"

#include <memory>
#include <type_traits>

namespace Tambrel {

// Becomes whichever service the parameter that it is passed for asks for.
template <class TService>
struct Wanted {
    IServiceProvider& from;

    template <class TNeeded>
    requires(std::is_polymorphic_v<TNeeded> &&
             !std::is_same_v<std::remove_const_t<TNeeded>, TService>)  // or it would serve for copying, too
    operator TNeeded&() const {
        return from.GetRequiredService<TNeeded>();
    }
};

template <class TService>
std::unique_ptr<TService> MakeFrom() {
    return std::make_unique<TService>();
}
template <class TService, class... Others>
std::unique_ptr<TService> MakeFrom(const Wanted<TService>& first, const Others&... others) {
    if constexpr (std::is_constructible_v<TService, const Wanted<TService>&, const Others&...>) {
        // Braces, so that what it needs is made from left to right.
        return std::unique_ptr<TService>(new TService{first, others...});
    } else {
        return MakeFrom<TService>(others...);
    }
}

// Makes a service from the services that its constructor takes, whichever and however many (up to twelve) they are.
template <class TService>
std::unique_ptr<TService> Make(IServiceProvider& from) {
    const Wanted<TService> any{from};
    return MakeFrom<TService>(any, any, any, any, any, any, any, any, any, any, any, any);
}

template <class TService, class TInterface>
void Add(IServiceContainer& container) {
    container.AddSingletonService<TService, TInterface>(&Make<TService>);
}

}  // namespace Tambrel
