#pragma once
#include "host/io/Stream.h"
#include "host/storage/StorageScope.h"

#include <memory>

namespace Host {

// Where a data source keeps files. What doesn't work is a FileError.
class IFileSystemStorage {
public:
    virtual ~IFileSystemStorage() = default;

    virtual std::string GetRootPath(StorageScope scope) = 0;
    virtual bool FileExists(const std::string& path) = 0;
    virtual std::unique_ptr<Stream> CreateFile(const std::string& path) = 0;  // for writing; an old one is emptied
    virtual std::unique_ptr<Stream> OpenFile(const std::string& path) = 0;    // for reading
    virtual void DeleteFile(const std::string& path) = 0;                     // fine when it isn't there
    // An error when the destination exists.
    virtual void CopyFile(const std::string& source, const std::string& destination) = 0;
    virtual void MoveFile(const std::string& source, const std::string& destination) = 0;
};

// What such a storage has besides, when it knows folders.
class IHierarchicalFileSystemStorage {
public:
    virtual ~IHierarchicalFileSystemStorage() = default;

    virtual bool DirectoryExists(const std::string& path) = 0;
    virtual void CreateDirectory(const std::string& path) = 0;  // with those above it
    virtual void DeleteDirectory(const std::string& path) = 0;  // with all that is in it
};

}  // namespace Host
