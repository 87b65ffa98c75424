#pragma once
#include <string>

namespace Engine {

// Keeps other games out of a player's folder for as long as it lives, or its process does. Two of them would overwrite
// each other's progress.
class FolderLock {
public:
    // An error when another has it. A folder that can't be made is nobody's.
    explicit FolderLock(const std::string& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

private:
    int descriptor;
};

}  // namespace Engine
