#pragma once
#include <string>

namespace CrossPromo {

// What the maker's plug-in knows about the phone.
class CrossPromoUtils {
public:
    static bool IsApplicationInstalled(const std::string& identifier);  // which must not be empty
};

}  // namespace CrossPromo
