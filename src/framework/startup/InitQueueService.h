#pragma once
#include "engine/describe/Class.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

// Marks a class that the start-up queue can start.
struct InitQueueServiceAttribute {
    int order = 0;                               // lower ones start earlier
    const Engine::Class& (*bindTo)() = nullptr;  // how others find the service once it has started; null: not at all
    std::vector<const Engine::Class& (*)()> dependencies;  // for readers only: the order alone decides
};

// Says so in the class's description, the interfaces included:
//
//     void StatisticsManager::Describe(Describer<StatisticsManager>& type) {
//         InitQueueService<IStatisticsManager>(type, -10);
//     }
//     ENGINE_REGISTER(StatisticsManager);
//
// The services that it needs may follow the interface.
template <class TInterface = void, class... TDependencies, class T>
void InitQueueService(Engine::Describer<T>& type, int order) {
    if constexpr (std::is_base_of_v<IInitializableService, T>) type.template Base<IInitializableService>();
    if constexpr (std::is_void_v<TInterface>) {
        type.Mark(InitQueueServiceAttribute{order, nullptr, {&Engine::ClassOf<TDependencies>...}});
    } else {
        if constexpr (!std::is_same_v<TInterface, T>) type.template Base<TInterface>();
        type.Mark(InitQueueServiceAttribute{order, &Engine::ClassOf<TInterface>, {&Engine::ClassOf<TDependencies>...}});
    }
}

}  // namespace Tambrel
