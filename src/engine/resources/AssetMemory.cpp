/*
 * Asks every registered asset for its size, sums the answers in total and per class, and writes
 * the result as one line of text.
 */
#include "engine/resources/AssetMemory.h"

#include "engine/resources/Asset.h"
#include "engine/resources/AssetRegister.h"
#include "engine/text/Format.h"

#include <algorithm>
#include <map>

namespace Engine {

AssetMemory AssetMemory::Now() {
    AssetMemory memory;
    std::map<std::string, size_t> kinds;
    for (const std::shared_ptr<const Asset>& asset : AssetRegister::All()) {
        const size_t bytes = asset->MemoryUse();
        // Assets that report 0 appear in neither list.
        if (!bytes) continue;
        const Asset& one = *asset;
        const Class* kind = Class::FindByType(typeid(one));
        memory.bytes += bytes;
        memory.assets.push_back({asset->DescribeForLog(), bytes});
        // Summed by the class the object really has; those without a described class share one
        // entry.
        kinds[kind ? kind->Name() : "other"] += bytes;
    }
    for (const auto& [name, bytes] : kinds) memory.kinds.push_back({name, bytes});
    for (std::vector<Use>* uses : {&memory.kinds, &memory.assets}) {
        std::ranges::sort(*uses, std::greater(), &Use::bytes);
    }
    return memory;
}

std::string AssetMemory::ToText() const {
    constexpr size_t mostNames = 12;
    // A megabyte is a million bytes here: 31,200,000 gives "31.2".
    const auto megabytes = [](size_t bytes) { return FormatNumber(static_cast<double>(bytes) / 1e6, "F1"); };
    std::string text = megabytes(bytes) + " MB";
    const char* before = ": ";
    // The first name gets the opening separator and later ones a comma. With no entries the
    // separator is never written, leaving just "0.0 MB".
    for (const Use& kind : kinds) text += std::exchange(before, ", ") + kind.name + " " + megabytes(kind.bytes);
    before = "; the largest: ";
    for (size_t i = 0; i < std::min(assets.size(), mostNames); ++i) {
        text += std::exchange(before, ", ") + assets[i].name + " " + megabytes(assets[i].bytes);
    }
    return text;
}

}  // namespace Engine
