#pragma once
#include <string>

namespace Host {

// Where a data source keeps texts by key.
class IKeyValueStorage {
public:
    virtual ~IKeyValueStorage() = default;

    virtual bool ContainsKey(const std::string& key) const = 0;
    virtual bool Remove(const std::string& key) = 0;                                 // false when it wasn't there
    virtual bool TryGetValue(const std::string& key, std::string& value) const = 0;  // false and empty without one
    virtual void Save() = 0;

    virtual std::string Get(const std::string& key) const = 0;
    virtual void Set(const std::string& key, const std::string& value) = 0;
};

}  // namespace Host
