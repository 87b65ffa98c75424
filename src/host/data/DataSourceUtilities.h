/*
 * Gives sources their shared naming and typing: a class name serves as identifier, an identifier
 * becomes a file name, and data that was read becomes a typed model.
 */
#pragma once
#include "engine/core/Errors.h"
#include "host/serialization/AnyObject.h"
#include "host/utilities/RuntimeTypeName.h"

namespace Host::DataSourceUtilities {

template <class T>
const std::string& GetIdentifierFromType() {
    return Engine::ClassOf<T>().Name();
}

inline std::string GetPathFromIdentifier(const std::string& identifier) { return identifier + ".dat"; }

// None stays none; an object of another class is an InvalidCast.
template <class T>
std::shared_ptr<T> ConvertToDataModel(const AnyObject& data) {
    std::shared_ptr<T> model = data.As<T>();
    // A null model is an error only when data does hold an object.
    if (model || !data) return model;
    throw Engine::InvalidCast("The type if data '" + RuntimeTypeName(*data.Type().info) +
                              "' doesn't match expected type of data model '" + RuntimeTypeName(typeid(T)) + "'");
}

}  // namespace Host::DataSourceUtilities
