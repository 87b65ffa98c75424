/*
 * Looks sources up by identifier and runs saving, closing and deleting over all of them. The three
 * bulk operations share ForAll, which gathers what the sources throw and raises it as one
 * DataSourceErrors at the end.
 */
#include "host/data/DataSourceHub.h"

#include "host/utilities/CopyItems.h"

using namespace Engine;

namespace Host {

namespace {

class DataSourceErrors final : public SeveralErrors {
public:
    DataSourceErrors(const std::string& method, std::vector<std::exception_ptr> errors)
        : SeveralErrors(std::move(errors)), message("One or more exceptions occurred in method '" + method + "'.") {
        // Built here because what() is noexcept and hands out a pointer into the finished text.
        // Errors() is read since the parameter has been moved from.
        for (const std::exception_ptr& error : Errors()) message += " (" + MessageOf(error) + ")";
    }
    const char* what() const noexcept override { return message.c_str(); }

private:
    std::string message;
};

}  // namespace

void DataSourceHub::Add(Source source) {
    if (!source) throw ArgumentMissing("source");
    // Identifiers stay unique through this check, which lets Find stop at the first match.
    if (Contains(source->Identifier())) {
        throw ArgumentError("There is a data source '" + source->Identifier() + "' already.", "source");
    }
    dataSources.push_back(std::move(source));
}

bool DataSourceHub::Remove(const std::string& identifier) {
    const auto found = Find(identifier);
    if (found == end()) return false;
    dataSources.erase(found);
    return true;
}

IDataSourceHub::Source DataSourceHub::GetDataSource(const std::string& identifier) const {
    const auto found = Find(identifier);
    return found == end() ? nullptr : *found;
}

IDataSource<>& DataSourceHub::operator[](const std::string& identifier) const {
    const auto found = Find(identifier);
    if (found == end()) throw KeyMissing("There is no data source '" + identifier + "'.");
    return **found;
}

void DataSourceHub::CopyTo(std::span<Source> array, size_t index) const { CopyItems(dataSources, array, index); }

void DataSourceHub::SaveAll() { ForAll("SaveAll", &IDataSource<>::Save); }
void DataSourceHub::DeleteAll() { ForAll("DeleteAll", &IDataSource<>::Delete); }

void DataSourceHub::CloseAll(bool save) {
    ForAll("CloseAll", [save](IDataSource<>& source) {
        // Close reports a failed save by returning false, which ForAll wouldn't notice, so it
        // becomes an error here.
        if (!source.Close(save))
            throw Error("Data source '" + source.Identifier() + "' couldn't be saved and stays open.");
    });
}

std::vector<IDataSourceHub::Source>::const_iterator DataSourceHub::Find(const std::string& identifier) const {
    return std::ranges::find(dataSources, identifier, &IDataSource<>::Identifier);
}

void DataSourceHub::ForAll(const std::string& method, const std::function<void(IDataSource<>&)>& operation) {
    std::vector<std::exception_ptr> errors;
    // The copy keeps the loop's iterators valid and its sources alive. One that is removed during
    // the pass still gets its turn; one that is added doesn't.
    const std::vector<Source> sources = dataSources;  // a model's hook may add or remove some
    for (const Source& source : sources) {
        try {
            operation(*source);
        } catch (...) {
            errors.push_back(std::current_exception());
        }
    }
    if (!errors.empty()) throw DataSourceErrors(method, std::move(errors));
}

}  // namespace Host
