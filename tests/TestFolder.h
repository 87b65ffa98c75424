#pragma once

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <stdexcept>
#include <string>
#include <string_view>

// A folder that a test has to itself, whatever runs beside it. It goes with the test.
class TestFolder {
public:
    TestFolder() : path(std::filesystem::temp_directory_path() / "tambrel-test-XXXXXX") {
        if (!mkdtemp(path.data())) throw std::runtime_error("No folder for the test could be made.");
    }
    TestFolder(const TestFolder&) = delete;
    TestFolder& operator=(const TestFolder&) = delete;
    ~TestFolder() { std::filesystem::remove_all(path); }

    operator const std::string&() const { return path; }
    std::string operator/(const std::string& name) const { return path + "/" + name; }

    // Puts a file into it; the name may lead through folders.
    void Write(const std::string& name, std::string_view text) const {
        const std::filesystem::path file = *this / name;
        std::filesystem::create_directories(file.parent_path());
        std::ofstream(file, std::ios::binary) << text;
    }

private:
    std::string path;
};
