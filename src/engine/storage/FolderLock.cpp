#include "engine/storage/FolderLock.h"

#include "engine/core/Errors.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <filesystem>

namespace Engine {

// The folder itself is locked, which needs no room on the disk.
FolderLock::FolderLock(const std::string& folder) {
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    descriptor = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (descriptor < 0 || flock(descriptor, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return;
    close(descriptor);
    throw InvalidOperation("It runs already with the saved game in \"" + folder + "\".");
}

FolderLock::~FolderLock() {
    if (descriptor >= 0) close(descriptor);
}

}  // namespace Engine
