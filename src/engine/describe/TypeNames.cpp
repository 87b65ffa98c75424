/*
 * Turns the compiler's function signatures into dotted names, and shortens a name for content when
 * its outermost namespace is open.
 */
#include "engine/describe/TypeNames.h"

#include "engine/core/Text.h"

#include <set>

namespace Engine {

// Made at the first call and never destroyed, so static variables of other files can open
// namespaces in whichever order they are made.
static std::set<std::string, std::less<>>& OpenNamespaces() {
    static auto* names = new std::set<std::string, std::less<>>{"Engine"};
    return *names;
}

bool TypeNames::OpenNamespace(std::string name) { return OpenNamespaces().insert(std::move(name)).second; }

std::string TypeNames::ShortName(std::string_view fullName) {
    // Without a dot, rfind gives npos and npos + 1 is 0, so the whole name stays.
    return std::string(fullName.substr(fullName.rfind('.') + 1));
}

std::string TypeNames::InContent(std::string_view fullName) {
    // Only the part before the first dot counts: "Kit.Builder.DecorCell" looks for "Kit".
    const bool isOpen = OpenNamespaces().contains(fullName.substr(0, fullName.find('.')));
    return isOpen ? ShortName(fullName) : std::string(fullName);
}

// "… FullNameOf() [with T = Tambrel::Cannon; …]" or "[T = Tambrel::Cannon]" gives "Tambrel.Cannon".
std::string TypeNames::FromSignature(std::string_view signature) {
    const size_t start = signature.find("T = ") + 4;
    // Without a ';', find gives npos and the last ']' ends the name.
    std::string name(signature.substr(start, std::min(signature.find(';', start), signature.rfind(']')) - start));
    for (const std::string_view hidden : {"(anonymous namespace)::", "{anonymous}::", "<unnamed>::"}) {
        name = ReplaceAll(std::move(name), hidden, "");
    }
    return ReplaceAll(std::move(name), "::", ".");
}

}  // namespace Engine
