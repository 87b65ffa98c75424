#pragma once

#include <cstdlib>
#include <filesystem>
#include <stdexcept>
#include <string>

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

private:
    std::string path;
};
