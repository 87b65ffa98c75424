/*
 * Stores one source's data in a file, with the storage and serializer it was given. Reading goes
 * from ReadNewestVersion through ReadFile to Load; writing goes from WriteVersion to Save and,
 * where a backup is kept, on to the moves that put the new file in place. Both sides share
 * isActualUnreadable: a failed read of the actual file sets it, and the next write uses it to
 * decide where the old file goes.
 */
#include "host/data/DataFiles.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/storage/Files.h"
#include "framework/utilities/PathUtils.h"
#include "host/data/SerializerForms.h"
#include "host/data/StorageFailure.h"
#include "host/utilities/RuntimeTypeName.h"

#include <filesystem>

using namespace Engine;

namespace Host {

static constexpr const char* damagedMark = ".damaged";

// Path is declared before Scope, so it is already set when Scope is worked out from it. A path
// such as /data/Settings.dat makes the scope Undefined whatever was passed, and the storage is
// then never asked for a root.
DataFiles::DataFiles(std::string path, std::shared_ptr<IFileSystemStorage> storage,
                     std::shared_ptr<ISerializer> serializer, StorageScope scope, DataSourceBackupMode backupMode)
    : Path(std::move(path)),
      Scope(std::filesystem::path(Path).has_root_path() ? StorageScope::Undefined : scope),
      BackupMode(backupMode),
      Serializer(std::move(serializer)),
      Storage(std::move(storage)) {
    if (Trim(Path).empty()) throw ArgumentMissing("path");
    if (!Storage) throw ArgumentMissing("storage");
    if (!Serializer) throw ArgumentMissing("serializer");
    if (Scope == StorageScope::Undefined) absolutePath = Path;
}

// With Disabled every kind gives the actual file's path, so the methods that work on all versions
// ask KeepsPreviousCopy before they name Backup or Temp.
std::string DataFiles::GetAbsolutePath(DataSourceFileKind kind) {
    if (absolutePath.empty()) absolutePath = Tambrel::PathUtils::AppendPathComponent(Storage->GetRootPath(Scope), Path);
    if (BackupMode == DataSourceBackupMode::Disabled) return absolutePath;

    const auto marked = [file = std::filesystem::path(absolutePath)](const std::string& mark) {
        // The mark goes between stem and extension: /data/Settings.dat with "bak" gives
        // /data/Settings_bak.dat.
        return (file.parent_path() / file.stem()).string() + "_" + mark + file.extension().string();
    };
    switch (kind) {
        case DataSourceFileKind::Actual: return absolutePath;
        case DataSourceFileKind::Backup: return marked("bak");
        case DataSourceFileKind::Temp: return marked("tmp");
    }
    throw NotSupported("File kind '" + NameOf(kind) + "' is not supported.");
}

bool DataFiles::HasVersion() {
    // Asked before the files are looked at, so an unsupported mode throws even when the actual
    // file exists.
    const bool mayHaveBackup = KeepsPreviousCopy();
    return Exists(DataSourceFileKind::Actual) || (mayHaveBackup && Exists(DataSourceFileKind::Backup));
}

void DataFiles::DeleteVersions() {
    using enum DataSourceFileKind;
    Storage->DeleteFile(GetAbsolutePath(Actual) + damagedMark);
    if (!KeepsPreviousCopy()) return Delete(Actual);
    for (const DataSourceFileKind kind : {Temp, Actual, Backup}) Delete(kind);
}

AnyObject DataFiles::ReadFile(DataSourceFileKind kind, const AnyType& type) {
    AnyObject data = Load(GetAbsolutePath(kind), type);
    // A file that is missing doesn't count as unreadable, since there is nothing to put aside
    // then.
    if (kind == DataSourceFileKind::Actual) isActualUnreadable = !data && Exists(kind);
    return data;
}

AnyObject DataFiles::ReadNewestVersion(const AnyType& type) {
    const bool mayHaveBackup = KeepsPreviousCopy();
    const AnyObject data = ReadFile(DataSourceFileKind::Actual, type);
    // The actual file can be missing while a backup exists: that is the state between the two
    // moves of a save.
    return data || !mayHaveBackup ? data : ReadFile(DataSourceFileKind::Backup, type);
}

bool DataFiles::WriteVersion(const AnyObject& data) {
    using enum DataSourceFileKind;
    if (!KeepsPreviousCopy()) {
        // With Disabled this may run only for an unreadable file. Otherwise the backup's path
        // would be the actual one, and the file would be deleted before its own move.
        if (isActualUnreadable) MakeWayForNewVersion();
        return Save(GetAbsolutePath(Actual), data);
    }
    // Until the temporary file is complete the other two aren't touched, so a failed save leaves
    // both as they were.
    if (!Save(GetAbsolutePath(Temp), data)) return false;
    MakeWayForNewVersion();
    Storage->MoveFile(GetAbsolutePath(Temp), GetAbsolutePath(Actual));
    return true;
}

// One that can't be read never takes the place of a good backup.
void DataFiles::MakeWayForNewVersion() {
    if (!Exists(DataSourceFileKind::Actual)) return;
    const std::string actual = GetAbsolutePath(DataSourceFileKind::Actual);
    // Say Settings.dat is unreadable and version 4 was loaded from the backup. Saving version 5
    // moves the bad file to Settings.dat.damaged, and version 4 stays as the backup.
    const std::string place = isActualUnreadable ? actual + damagedMark : GetAbsolutePath(DataSourceFileKind::Backup);
    // Frees the place for the move; an earlier damaged file is lost here, so one at most is kept.
    Storage->DeleteFile(place);
    Storage->MoveFile(actual, place);
    isActualUnreadable = false;
}

bool DataFiles::KeepsPreviousCopy() const {
    switch (BackupMode) {
        case DataSourceBackupMode::Disabled: return false;
        case DataSourceBackupMode::KeepPreviousCopy: return true;
    }
    throw NotSupported("Backup mode '" + NameOf(BackupMode) + "' is not supported.");
}

AnyObject DataFiles::Load(const std::string& path, const AnyType& type) {
    if (!Storage->FileExists(path)) return {};
    const ISerializer& serializer = *Serializer;
    try {
        const std::unique_ptr<Stream> file = Storage->OpenFile(path);
        AnyObject data;
        // The text form is tried only when the stream form returns false. When both do, the
        // serializer counts as unsupported.
        const bool isRead = SerializerForms::TryReadInStreamForm(serializer, *file, type, data) ||
                            SerializerForms::TryReadInTextForm(serializer, *file, type, data);
        file->Dispose();
        if (isRead) return data;
        Log::Error("Unsupported serializer type: " + RuntimeTypeName(typeid(serializer)));
    } catch (const FileError&) {
        LogStorageFailure("Failed to load file '" + path + "'. See below for details.");
    } catch (...) {
        LogStorageFailure("Failed to deserialize object from file '" + path + "'. See below for details.");
    }
    return {};
}

bool DataFiles::Save(const std::string& path, const AnyObject& data) {
    // Only a hierarchical storage has folders to create; for a bare name such as Settings.dat the
    // folder is empty and nothing is created.
    if (auto* folders = dynamic_cast<IHierarchicalFileSystemStorage*>(Storage.get())) {
        const std::string folder = std::filesystem::path(path).parent_path();
        if (!folder.empty() && !folders->DirectoryExists(folder)) folders->CreateDirectory(folder);
    }
    const ISerializer& serializer = *Serializer;
    try {
        const std::unique_ptr<Stream> file = Storage->CreateFile(path);
        const bool isWritten = SerializerForms::TryWriteInStreamForm(serializer, *file, data) ||
                               SerializerForms::TryWriteInTextForm(serializer, *file, data);
        // Disposed inside the try, so an error raised here makes the save fail as well, and
        // WriteVersion then leaves the actual file alone.
        file->Dispose();
        if (isWritten) return true;
        Log::Error("Unsupported serializer type: " + RuntimeTypeName(typeid(serializer)));
    } catch (const FileError&) {
        LogStorageFailure("Failed to save file '" + path + "'. See below for details.");
    } catch (...) {
        LogStorageFailure("Failed to serialize object to file '" + path + "'. See below for details.");
    }
    return false;
}

}  // namespace Host
