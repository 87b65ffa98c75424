/*
 * Picks the storage and serializer, and leaves it to the maker to build the source for its model
 * class. The default goes through CreateInFile, so a change of format or backup mode there reaches
 * both kinds of file source. Each call creates its own storage and serializer objects.
 */
#include "host/data/DataSourceFactory.h"

#include "host/serialization/Serializers.h"
#include "host/storage/CommonFileSystemStorage.h"
#include "host/storage/KeyValueStorages.h"

namespace Host {

IDataSourceMaker::Source DataSourceFactory::CreateDefault(const IDataSourceMaker& make) {
    return CreateInFile(make, DataSourceUtilities::GetPathFromIdentifier(make.Identifier()), StorageScope::Roaming);
}

IDataSourceMaker::Source DataSourceFactory::CreateUnderKey(const IDataSourceMaker& make, const std::string& key) {
    return make.UnderKey(key, std::make_shared<PrefsStorage>(), std::make_shared<JsonStringSerializer>());
}

IDataSourceMaker::Source DataSourceFactory::CreateInFile(const IDataSourceMaker& make, const std::string& path,
                                                         StorageScope scope) {
    return make.InFile(path, std::make_shared<CommonFileSystemStorage>(), std::make_shared<BsonStreamSerializer>(),
                       scope, DataSourceBackupMode::KeepPreviousCopy);
}

}  // namespace Host
