#pragma once
#include <optional>
#include <string>
#include <unordered_map>
#include <utility>
#include <variant>
#include <vector>

struct sqlite3;

namespace Engine {

// Numbers and texts by key in a file that a kill at any moment leaves whole. A damaged file is put aside, logged and
// replaced by its copy, or by an empty one.
class KeyValueFile {
public:
    using Value = std::variant<int, float, std::string>;
    using Change = std::pair<std::string, std::optional<Value>>;  // none deletes

    // A written change always survives the end of the game. `survivesPowerCut` waits for the disk, too.
    explicit KeyValueFile(const std::string& file, bool survivesPowerCut = false);
    ~KeyValueFile();
    KeyValueFile(const KeyValueFile&) = delete;
    KeyValueFile& operator=(const KeyValueFile&) = delete;

    // One that can't be read has no entries. One that can't be written, as on a disk that is read-only, takes none.
    bool IsReadable() const { return database; }
    bool IsWritable() const;

    std::unordered_map<std::string, Value> ReadAll() const;
    // All of them or none. False when they couldn't be written: the disk may be full.
    bool Write(const std::vector<Change>& changes);

    static bool Exists(const std::string& file);  // or its copy
    // Makes or renews the copy of a file, which may be in use. False when the copy stays as it was: the file is
    // damaged, the disk is full, or was so when the file was opened, which then lets nobody else in.
    static bool Copy(const std::string& file);

private:
    int Open(const std::string& file, bool survivesPowerCut);
    int TryOpen(const std::string& file, bool survivesPowerCut, bool alone);
    bool OpenToRead(const std::string& file);
    void Close();
    bool Run(const char* sql) const;

    sqlite3* database = nullptr;
};

}  // namespace Engine
