/*
 * Makes a type's name readable, with dots between its parts: "Kit::(anonymous namespace)::Row"
 * becomes "Kit.Row".
 */
#include "host/utilities/RuntimeTypeName.h"

#include "engine/core/Text.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace Host {

std::string RuntimeTypeName(const std::type_info& type) {
    // The demangler allocates with malloc, hence std::free; it gives null on failure, and the raw
    // name is used instead.
    const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr),
                                                      &std::free);
    // The anonymous part has to go first, since it contains a "::" that the outer replacement
    // would change.
    return Engine::ReplaceAll(Engine::ReplaceAll(name ? name.get() : type.name(), "(anonymous namespace)::", ""),
                              "::", ".");
}

}  // namespace Host
