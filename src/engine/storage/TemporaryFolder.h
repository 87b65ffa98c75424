#pragma once
#include <string>

namespace Engine {

// A new, empty folder that nobody else has. It goes with its owner, and takes along all that is in it.
class TemporaryFolder {
public:
    // A FileError when none can be made.
    TemporaryFolder();                                    // among the system's temporary files
    explicit TemporaryFolder(const std::string& parent);  // which is made if it isn't there
    ~TemporaryFolder();
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    const std::string& Path() const { return path; }

private:
    std::string path;
};

}  // namespace Engine
