#include "framework/state/DataStateService.h"

#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"

namespace Tambrel {

void DataStateService::Describe(Engine::Describer<DataStateService>& type) {
    InitQueueService<DataStateService>(type, -667);
}
ENGINE_REGISTER(DataStateService);

DataStateService& DataStateService::Instance() { return Services::GetOrCreate<DataStateService, DataStateService>(); }

void DataStateService::Remove(const std::string& path) {
    CustomPrefs::DeleteKey(path);
    if (!values.erase(path)) return;
    const std::string below = path + ".";
    auto last = values.lower_bound(below);
    while (last != values.end() && last->first.starts_with(below)) last = values.erase(last);
}

}  // namespace Tambrel
