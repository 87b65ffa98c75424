#include "host/data/DataEntry.h"

#include "engine/core/Text.h"
#include "host/data/SerializerForms.h"
#include "host/data/StorageFailure.h"
#include "host/utilities/RuntimeTypeName.h"

using namespace Engine;

namespace Host {

DataEntry::DataEntry(std::string key, std::shared_ptr<IKeyValueStorage> storage,
                     std::shared_ptr<ISerializer> serializer)
    : Key(std::move(key)), Serializer(std::move(serializer)), Storage(std::move(storage)) {
    if (Trim(Key).empty()) throw ArgumentMissing("key");
    if (!Storage) throw ArgumentMissing("storage");
    if (!Serializer) throw ArgumentMissing("serializer");
}

AnyObject DataEntry::ReadEntry(const AnyType& type) const {
    const ISerializer& serializer = *Serializer;
    try {
        std::string text;
        if (!Storage->TryGetValue(Key, text)) return {};
        AnyObject data;
        if (SerializerForms::TryReadInTextForm(serializer, text, type, data) ||
            SerializerForms::TryReadInStreamForm(serializer, text, type, data)) {
            return data;
        }
        Log::Error("Unsupported serializer type: " + RuntimeTypeName(typeid(serializer)));
    } catch (const ArgumentMissing&) {
        LogStorageFailure("Failed to get data. Key is null");
    } catch (const KeyMissing&) {
        LogStorageFailure("Failed to get data by key '" + Key + "'");
    } catch (...) {
        LogStorageFailure("Failed to deserialize object from data by key '" + Key + "'. See below for details.");
    }
    return {};
}

bool DataEntry::WriteEntry(const AnyObject& data) const {
    const ISerializer& serializer = *Serializer;
    try {
        std::string text;
        if (SerializerForms::TryWriteInTextForm(serializer, text, data) ||
            SerializerForms::TryWriteInStreamForm(serializer, text, data)) {
            Storage->Set(Key, text);
            Storage->Save();
            return true;
        }
        Log::Error("Unsupported serializer type: '" + RuntimeTypeName(typeid(serializer)));
    } catch (const ArgumentMissing&) {
        LogStorageFailure("Failed to set data. Key is null.");
    } catch (...) {
        LogStorageFailure("Failed to serialize object for key '" + Key + "'. See below for details.");
    }
    return false;
}

}  // namespace Host
