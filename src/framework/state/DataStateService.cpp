#include "framework/state/DataStateService.h"

#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"

namespace Tambrel {

void DataStateService::Describe(Engine::Describer<DataStateService>& type) {
    InitQueueService<IDataStateService>(type, -667);
}
ENGINE_REGISTER(DataStateService);

IDataStateService& DataStateService::Instance() { return Services::GetOrCreate<IDataStateService, DataStateService>(); }

}  // namespace Tambrel
