#pragma once
#include <map>
#include <optional>
#include <string>
#include <variant>

namespace Engine {

// Numbers and texts by key in a file. Each save writes a new one, which takes the old one's place when it is complete.
// So a kill at any moment leaves a whole file, and it doesn't matter what others do to the old one, or who has it open.
class KeyValueFile {
public:
    using Value = std::variant<int, float, std::string>;
    struct Contents {
        std::map<std::string, Value, std::less<>> entries;
        int saves = 0;  // tells whether a file or its copy is newer: whoever keeps a copy counts one on at each save
    };

    static std::string CopyOf(const std::string& file);
    static bool Exists(const std::string& file);  // or its copy

    // When the file is damaged, gone, older or out of reach, its copy counts. What is damaged is put aside and logged.
    // Nothing when what there is can't be reached at the moment.
    static std::optional<Contents> Read(const std::string& file);

    static std::string ToBytes(const Contents& contents);  // a whole file
    // False when the file is as it was: the disk may be full. `survivesPowerCut` waits for the disk.
    static bool Write(const std::string& file, const std::string& bytes, bool survivesPowerCut = false);
};

}  // namespace Engine
