#pragma once
#include <string>
#include <string_view>

namespace Engine {

// How content names a class or an enumeration: with its namespace, as in "Kit.ProgressMap". Only in the namespaces
// that are open, the engine's and the game's own, is the short name enough. So two areas may use the same short name,
// and linking one more area never changes what a template means.
class TypeNames {
public:
    // "Kit.Builder.DecorCell"
    template <class T>
    static std::string FullNameOf() {
        return FromSignature(__PRETTY_FUNCTION__);
    }
    static std::string ShortName(std::string_view fullName);

    // The shortest name that content may use.
    static std::string InContent(std::string_view fullName);

    // Called while static variables are made.
    static bool OpenNamespace(std::string name);

private:
    static std::string FromSignature(std::string_view signature);
};

}  // namespace Engine
