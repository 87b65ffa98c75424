#pragma once
#include "host/data/DataFiles.h"
#include "host/data/DataSource.h"

namespace Host {

// Keeps a model in a file, which holds the serializer's output and nothing else. See DataFiles for the backup.
template <class T>
class FileSystemDataSource : public DataSource<T>, public DataFiles {
public:
    FileSystemDataSource(std::string identifier, std::string path, std::shared_ptr<IFileSystemStorage> storage,
                         std::shared_ptr<ISerializer> serializer, StorageScope scope, DataSourceBackupMode backupMode)
        : DataSource<T>(std::move(identifier)),
          DataFiles(std::move(path), std::move(storage), std::move(serializer), scope, backupMode) {}
    FileSystemDataSource(std::string path, std::shared_ptr<IFileSystemStorage> storage,
                         std::shared_ptr<ISerializer> serializer, StorageScope scope, DataSourceBackupMode backupMode)
        : FileSystemDataSource("", std::move(path), std::move(storage), std::move(serializer), scope, backupMode) {}

    using DataSource<T>::Load;
    using DataSource<T>::Save;
    using DataFiles::Delete;

    bool IsExists() override { return HasVersion(); }
    void Delete() override { DeleteVersions(); }
    AnyObject LoadDataModel() override { return ReadNewestVersion(AnyType::Of<T>()); }
    bool SaveDataModel(const T& model) override { return WriteVersion(AnyObject::Lent(model)); }

    // What one of the files holds, or null. The source's own model isn't touched.
    std::shared_ptr<T> Peek(DataSourceFileKind kind) { return this->Peeked(ReadFile(kind, AnyType::Of<T>())); }
};

}  // namespace Host
