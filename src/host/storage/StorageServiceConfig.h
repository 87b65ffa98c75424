#pragma once
#include <memory>

namespace Host {

class IDataSourceFactory;
class IDataSourceHub;

// What the storage service starts with: these very objects, so sources may be added before the host runs.
struct StorageServiceConfig {
    StorageServiceConfig();

    const std::shared_ptr<IDataSourceHub> DataSources;
    std::shared_ptr<IDataSourceFactory> DataSourceFactory;
};

}  // namespace Host
