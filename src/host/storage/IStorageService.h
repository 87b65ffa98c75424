#pragma once
#include "host/storage/StorageScope.h"

namespace Host {

class IDataSourceFactory;
class IDataSourceHub;

// An application's data sources, which are saved whenever it is paused, and the folders that they live in.
class IStorageService {
public:
    virtual ~IStorageService() = default;

    // Null until the storage plugin has run.
    virtual IDataSourceHub* DataSources() const = 0;
    virtual IDataSourceFactory* DataSourceFactory() const = 0;

    virtual std::string GetScopeLocation(StorageScope scope) = 0;  // a NotImplemented for Undefined
};

}  // namespace Host
