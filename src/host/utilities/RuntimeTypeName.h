#pragma once
#include <string>
#include <typeinfo>

namespace Host {

// "Host.StorageServicePlugin", for messages about an object whose class needn't be described.
std::string RuntimeTypeName(const std::type_info& type);

}  // namespace Host
