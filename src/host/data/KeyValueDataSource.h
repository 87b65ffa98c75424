#pragma once
#include "host/data/DataEntry.h"
#include "host/data/DataSource.h"

namespace Host {

// Keeps a model as a text under one key.
template <class T>
class KeyValueDataSource : public DataSource<T>, public DataEntry {
public:
    KeyValueDataSource(std::string identifier, std::string key, std::shared_ptr<IKeyValueStorage> storage,
                       std::shared_ptr<ISerializer> serializer)
        : DataSource<T>(std::move(identifier)), DataEntry(std::move(key), std::move(storage), std::move(serializer)) {}
    KeyValueDataSource(std::string key, std::shared_ptr<IKeyValueStorage> storage,
                       std::shared_ptr<ISerializer> serializer)
        : KeyValueDataSource("", std::move(key), std::move(storage), std::move(serializer)) {}

    bool IsExists() override { return Storage->ContainsKey(Key); }
    void Delete() override { Storage->Remove(Key); }
    AnyObject LoadDataModel() override { return ReadEntry(AnyType::Of<T>()); }
    bool SaveDataModel(const T& model) override { return WriteEntry(AnyObject::Lent(model)); }

    // What the entry holds, or null. The source's own model isn't touched.
    std::shared_ptr<T> Peek() { return this->Peeked(LoadDataModel()); }
};

}  // namespace Host
