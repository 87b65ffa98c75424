#pragma once
#include "host/serialization/ISerializer.h"
#include "host/storage/IFileSystemStorage.h"

namespace Host {

ENGINE_ENUM(DataSourceFileKind, int, Actual = 0, Backup = 1, Temp = 2)
ENGINE_ENUM(DataSourceBackupMode, int, Disabled = 0, KeepPreviousCopy = 1)

// The files of one data source: Settings.dat, and with KeepPreviousCopy also Settings_bak.dat and Settings_tmp.dat.
//
// A new version is then written to the temporary file, and takes the actual one's place when it is complete, as that
// takes the backup's. So a kill or a full disk at any moment leaves the old version or the new one. With Disabled the
// one file is written in place. A file that couldn't be read may still be all there is: the next save puts it aside as
// Settings.dat.damaged.
class DataFiles {
public:
    // A path from the root has no scope; one with the scope Undefined is taken as it is.
    DataFiles(std::string path, std::shared_ptr<IFileSystemStorage> storage, std::shared_ptr<ISerializer> serializer,
              StorageScope scope, DataSourceBackupMode backupMode);

    std::string GetAbsolutePath(DataSourceFileKind kind);
    bool Exists(DataSourceFileKind kind) { return Storage->FileExists(GetAbsolutePath(kind)); }
    void Delete(DataSourceFileKind kind) { Storage->DeleteFile(GetAbsolutePath(kind)); }

    const std::string Path;
    const StorageScope Scope;
    const DataSourceBackupMode BackupMode;
    const std::shared_ptr<ISerializer> Serializer;
    const std::shared_ptr<IFileSystemStorage> Storage;

protected:
    bool HasVersion();
    void DeleteVersions();
    // None, and false, come with the reason in the log, unless the file just isn't there.
    AnyObject ReadFile(DataSourceFileKind kind, const AnyType& type);
    AnyObject ReadNewestVersion(const AnyType& type);
    bool WriteVersion(const AnyObject& data);  // an error while files change places reaches the caller

private:
    bool KeepsPreviousCopy() const;
    void MakeWayForNewVersion();
    AnyObject Load(const std::string& path, const AnyType& type);
    bool Save(const std::string& path, const AnyObject& data);

    std::string absolutePath;  // fixed when first needed
    bool isActualUnreadable = false;
};

}  // namespace Host
