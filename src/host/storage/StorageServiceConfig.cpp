/*
 * Gives each new configuration a hub and a factory of its own, so neither pointer starts out null.
 */
#include "host/storage/StorageServiceConfig.h"

#include "host/data/DataSourceFactory.h"
#include "host/data/DataSourceHub.h"

namespace Host {

StorageServiceConfig::StorageServiceConfig()
    : DataSources(std::make_shared<DataSourceHub>()), DataSourceFactory(std::make_shared<Host::DataSourceFactory>()) {}

}  // namespace Host
