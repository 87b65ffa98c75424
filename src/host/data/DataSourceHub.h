/*
 * Holds the sources in a vector, in the order of adding, and finds them by a linear search in
 * which end() means none. The overloads that take a source build on those that take an identifier.
 */
#pragma once
#include "host/data/IDataSourceHub.h"

namespace Host {

class DataSourceHub final : public IDataSourceHub {
public:
    bool Contains(const std::string& identifier) const override { return Find(identifier) != end(); }
    bool Remove(const std::string& identifier) override;
    Source GetDataSource(const std::string& identifier) const override;
    IDataSource<>& operator[](const std::string& identifier) const override;

    void SaveAll() override;
    void CloseAll(bool save) override;
    void DeleteAll() override;

    void Add(Source source) override;
    // Compares addresses, so a second source called Settings isn't contained just because its
    // namesake is.
    bool Contains(const IDataSource<>& source) const override {
        return GetDataSource(source.Identifier()).get() == &source;
    }
    // Contains comes first, or a namesake would be removed. The hub's pointer may be the last one,
    // so the source may be gone afterwards.
    bool Remove(const IDataSource<>& source) override { return Contains(source) && Remove(source.Identifier()); }
    // Only drops the hub's pointers; no model is saved or closed first.
    void Clear() override { dataSources.clear(); }
    void CopyTo(std::span<Source> array, size_t index) const override;
    size_t Count() const override { return dataSources.size(); }
    bool IsReadOnly() const override { return false; }
    std::vector<Source>::const_iterator begin() const override { return dataSources.begin(); }
    std::vector<Source>::const_iterator end() const override { return dataSources.end(); }

private:
    std::vector<Source>::const_iterator Find(const std::string& identifier) const;
    void ForAll(const std::string& method, const std::function<void(IDataSource<>&)>& operation);

    std::vector<Source> dataSources;
};

}  // namespace Host
