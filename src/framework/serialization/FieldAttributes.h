#pragma once
#include "engine/describe/Class.h"

#include <any>

namespace Tambrel {

// Small records that say more about the fields of a class. All those of one class go into one mark:
//
//     type.Mark(FieldAttributes().On("speed", OverrideAttribute()).On("abTestData", RequiredAbData()));
class FieldAttributes {
public:
    template <class TAttribute>
    FieldAttributes& On(std::string field, TAttribute attribute) {
        attributes.emplace_back(std::move(field), std::move(attribute));
        return *this;
    }

    // The one that the class or one of its bases has put on the field; null when there is none.
    static const std::any* Find(const Engine::Class& type, std::string_view field, std::type_index attributeType);
    template <class TAttribute>
    static const TAttribute* Find(const Engine::Class& type, std::string_view field) {
        return std::any_cast<TAttribute>(Find(type, field, typeid(TAttribute)));
    }

private:
    std::vector<std::pair<std::string, std::any>> attributes;
};

}  // namespace Tambrel
