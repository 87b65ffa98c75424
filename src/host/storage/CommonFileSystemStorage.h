/*
 * Joins the file and the folder interface in one class without fields. The two bases are
 * unrelated, so code that holds an IFileSystemStorage can find the folder methods with a
 * dynamic_cast.
 */
#pragma once
#include "host/storage/IFileSystemStorage.h"

namespace Host {

// The device's own files. The scopes' folders are those of the active host.
class CommonFileSystemStorage : public IFileSystemStorage, public IHierarchicalFileSystemStorage {
public:
    // Throws InvalidOperation while there is no host.
    std::string GetRootPath(StorageScope scope) override;
    bool FileExists(const std::string& path) override;
    // The caller owns the stream, here and from OpenFile.
    std::unique_ptr<Stream> CreateFile(const std::string& path) override;
    std::unique_ptr<Stream> OpenFile(const std::string& path) override;
    void DeleteFile(const std::string& path) override;
    void CopyFile(const std::string& source, const std::string& destination) override;
    void MoveFile(const std::string& source, const std::string& destination) override;

    bool DirectoryExists(const std::string& path) override;
    void CreateDirectory(const std::string& path) override;
    void DeleteDirectory(const std::string& path) override;
};

}  // namespace Host
