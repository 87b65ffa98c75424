#pragma once
#include "engine/storage/TemporaryFolder.h"

#include <filesystem>
#include <fstream>
#include <string>
#include <string_view>

// A folder that a test has to itself, whatever runs beside it. It goes with the test.
class TestFolder {
public:
    operator const std::string&() const { return folder.Path(); }
    std::string operator/(const std::string& name) const { return folder.Path() + "/" + name; }

    // Puts a file into it; the name may lead through folders.
    void Write(const std::string& name, std::string_view text) const {
        const std::filesystem::path file = *this / name;
        std::filesystem::create_directories(file.parent_path());
        std::ofstream(file, std::ios::binary) << text;
    }

private:
    Engine::TemporaryFolder folder;
};
