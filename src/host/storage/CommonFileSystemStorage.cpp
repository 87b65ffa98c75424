/*
 * Serves the storage interfaces from the device's file system. Only GetRootPath needs a running
 * host; the other methods pass the caller's paths on unchanged to Files or FileStream. No path or
 * host is kept between calls, so a caller joins root and name itself.
 */
#include "host/storage/CommonFileSystemStorage.h"

#include "engine/storage/Files.h"
#include "host/app/AppHost.h"
#include "host/io/FileStream.h"
#include "host/storage/IStorageService.h"

using namespace Engine;

namespace Host {

std::string CommonFileSystemStorage::GetRootPath(StorageScope scope) {
    // Looked up at each call, so a host that is replaced takes effect at once.
    IAppHost* host = AppHost::Instance();
    if (!host) throw InvalidOperation("The folders of storage scopes are known only while an application host runs.");
    // The host decides on the folder; for Undefined its service throws NotImplemented.
    return host->StorageService().GetScopeLocation(scope);
}

std::unique_ptr<Stream> CommonFileSystemStorage::CreateFile(const std::string& path) {
    // The mode is all that sets this apart from OpenFile: Create empties an old file, Open reads
    // it.
    return std::make_unique<FileStream>(path, FileStream::Mode::Create);
}

std::unique_ptr<Stream> CommonFileSystemStorage::OpenFile(const std::string& path) {
    return std::make_unique<FileStream>(path, FileStream::Mode::Open);
}

bool CommonFileSystemStorage::FileExists(const std::string& path) { return Files::Exists(path); }
void CommonFileSystemStorage::DeleteFile(const std::string& path) { Files::Delete(path); }
// Nothing is checked beforehand, here or in MoveFile: whether the destination is free is left to
// Files.
void CommonFileSystemStorage::CopyFile(const std::string& source, const std::string& destination) {
    Files::Copy(source, destination);
}
void CommonFileSystemStorage::MoveFile(const std::string& source, const std::string& destination) {
    Files::Move(source, destination);
}

bool CommonFileSystemStorage::DirectoryExists(const std::string& path) { return Files::FolderExists(path); }
void CommonFileSystemStorage::CreateDirectory(const std::string& path) { Files::CreateFolder(path); }
void CommonFileSystemStorage::DeleteDirectory(const std::string& path) { Files::DeleteFolder(path); }

}  // namespace Host
