#pragma once
#include "host/data/DataSourceUtilities.h"
#include "host/data/IDataSource.h"

namespace Host {

// Data sources by their identifiers, in the order in which they were added.
class IDataSourceHub {
public:
    using Source = std::shared_ptr<IDataSource<>>;

    virtual ~IDataSourceHub() = default;

    virtual bool Contains(const std::string& identifier) const = 0;
    virtual bool Remove(const std::string& identifier) = 0;
    virtual Source GetDataSource(const std::string& identifier) const = 0;       // null when there is none
    virtual IDataSource<>& operator[](const std::string& identifier) const = 0;  // a KeyMissing then

    // Every source gets its turn; the errors of all are raised afterwards as SeveralErrors. A source that stays open
    // because it couldn't be saved is one of them.
    virtual void SaveAll() = 0;
    virtual void CloseAll(bool save) = 0;
    virtual void DeleteAll() = 0;

    virtual void Add(Source source) = 0;  // an ArgumentError when its identifier is taken
    // This very object, not another one with its identifier.
    virtual bool Contains(const IDataSource<>& source) const = 0;
    virtual bool Remove(const IDataSource<>& source) = 0;
    virtual void Clear() = 0;
    virtual void CopyTo(std::span<Source> array, size_t index) const = 0;
    virtual size_t Count() const = 0;
    virtual bool IsReadOnly() const = 0;
    virtual std::vector<Source>::const_iterator begin() const = 0;
    virtual std::vector<Source>::const_iterator end() const = 0;
};

namespace DataSourceHubExtensions {

// Null when there is none; an InvalidCast when it is one for another model.
template <class T>
std::shared_ptr<IDataSource<T>> GetDataSource(
    const IDataSourceHub& hub, const std::string& identifier = DataSourceUtilities::GetIdentifierFromType<T>()) {
    const IDataSourceHub::Source source = hub.GetDataSource(identifier);
    auto typed = std::dynamic_pointer_cast<IDataSource<T>>(source);
    if (typed || !source) return typed;
    const IDataSource<>& other = *source;
    throw Engine::InvalidCast("Unable to reinterpret a data source of type " + RuntimeTypeName(typeid(other)) +
                              " as data source of type " + RuntimeTypeName(typeid(T)));
}

}  // namespace DataSourceHubExtensions

}  // namespace Host
