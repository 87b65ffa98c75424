#pragma once
#include "host/serialization/ISerializer.h"
#include "host/storage/KeyValueStorages.h"

namespace Host {

// The entry of one data source in a key/value storage.
class DataEntry {
public:
    DataEntry(std::string key, std::shared_ptr<IKeyValueStorage> storage, std::shared_ptr<ISerializer> serializer);

    const std::string Key;
    const std::shared_ptr<ISerializer> Serializer;
    const std::shared_ptr<IKeyValueStorage> Storage;

protected:
    // None, and false, come with the reason in the log, unless the entry just isn't there.
    AnyObject ReadEntry(const AnyType& type) const;
    bool WriteEntry(const AnyObject& data) const;
};

}  // namespace Host
