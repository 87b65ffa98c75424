#pragma once
#include "host/data/IDataSourceFactory.h"

namespace Host {

// Files hold BSON and have a backup; keys are those of the preferences and hold JSON. The default for a source called
// Settings is the file Settings.dat in the Roaming folder.
class DataSourceFactory : public IDataSourceFactory {
protected:
    Source CreateDefault(const IDataSourceMaker& make) override;
    Source CreateUnderKey(const IDataSourceMaker& make, const std::string& key) override;
    Source CreateInFile(const IDataSourceMaker& make, const std::string& path, StorageScope scope) override;
};

}  // namespace Host
