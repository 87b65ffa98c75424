#pragma once
#include <memory>
#include <vector>

namespace Engine {

class Asset;

// Knows every asset there is, and about how much memory they take. Assets grow and shrink while they are used, and
// asking all of them is too much for a frame, so they are asked in turns.
class AssetRegister {
public:
    // Assets do these themselves, on any thread.
    static void Add(const Asset& asset);
    static void Remove(const Asset& asset);

    static std::vector<std::shared_ptr<const Asset>> All();  // loaded or made at run time

    static size_t CountedBytes();           // what each of them said when it was last asked
    static void Count(const Asset& asset);  // out of its turn
    static void CountSome();                // after a few calls, all have had their turn
};

}  // namespace Engine
