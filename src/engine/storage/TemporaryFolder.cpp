#include "engine/storage/TemporaryFolder.h"

#include "engine/storage/Files.h"

#include <cerrno>
#include <cstdlib>
#include <filesystem>

namespace Engine {

TemporaryFolder::TemporaryFolder() : TemporaryFolder(std::filesystem::temp_directory_path()) {}

TemporaryFolder::TemporaryFolder(const std::string& parent) : path(std::filesystem::path(parent) / "tambrel-XXXXXX") {
    Files::CreateFolder(parent);
    if (!mkdtemp(path.data())) throw FileError::FromSystem(errno, parent);
}

TemporaryFolder::~TemporaryFolder() {
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
}

}  // namespace Engine
