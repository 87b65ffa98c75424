/*
 * Makes the names that back ends are stored under and finds the class for a stored name. Both
 * directions go through FullNameOfBackEnd, so a change there makes names already stored
 * unreadable.
 */
#include "analytics/events/BackEndNames.h"

#include "framework/contracts/Analytics.h"

using namespace Engine;

namespace Analytics {

std::string FullNameOfBackEnd(const Class& type) {
    const auto* module = type.FindMark<BackEndModule>();
    return module ? module->name + "." + type.Name() : type.FullName();
}

std::string StoredNameOfBackEnd(const Class& type) {
    const auto* module = type.FindMark<BackEndModule>();
    return FullNameOfBackEnd(type) + (module ? ", " + module->name : "");
}

const Class* FindBackEnd(std::string_view storedName) {
    // Without a comma find returns npos, and substr then takes the whole text.
    const std::string_view fullName = storedName.substr(0, storedName.find(','));
    for (const Class* type : Class::AllThatAre<Tambrel::IAnalyticsService>()) {
        if (FullNameOfBackEnd(*type) == fullName) return type;
    }
    return nullptr;
}

}  // namespace Analytics
