#include "engine/resources/PlayerSettings.h"

#include "engine/core/Log.h"
#include "engine/json/Json.h"
#include "engine/json/ValueReader.h"
#include "engine/json/Yaml.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Asset.h"
#include "engine/storage/Files.h"

namespace Engine {

// A record is read as a whole, so it takes along the shipped values of the fields that the player's file leaves out.
static Json WithShippedRecords(Json fields, const Json& shipped) {
    for (auto& [name, value] : fields.items()) {
        if (!value.is_object() || !shipped.contains(name) || !shipped[name].is_object()) continue;
        Json record = shipped[name];
        record.update(value, true);
        value = std::move(record);
    }
    return fields;
}

void ApplyPlayerSettings(Asset& asset, const std::string& name, const Json& shipped) {
    if (!Runtime::Current() || !dynamic_cast<DataAsset*>(&asset)) return;
    const std::string file = Runtime::Current()->Settings().dataFolder + "/settings/" + name + ".yaml";
    if (!Files::Exists(file)) return;
    try {
        Json fields = ParseYaml(Files::ReadText(file), YamlScalars::AsWritten);
        if (fields.is_null()) return;
        if (!fields.is_object()) throw FormatError("Fields with their values are wanted.");
        fields.erase("class");  // a copy of the shipped file will do
        ValueReader reader;
        reader.reportsUnknownMembers = true;
        reader.ReadFields(*Class::FindByType(typeid(asset)), dynamic_cast<void*>(&asset),
                          WithShippedRecords(std::move(fields), shipped));
        for (const ValueReader::Problem& problem : reader.TakeProblems()) {
            Log::Error(file + ", " + problem.field + ": " + problem.message);
        }
    } catch (const Error& error) {
        Log::Error(file + ": " + error.what());
    }
}

void ApplyPlayerSettings(Asset& asset, const std::string& name) { ApplyPlayerSettings(asset, name, Json::object()); }

}  // namespace Engine
