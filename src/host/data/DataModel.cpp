/*
 * Passes a model's saving and closing on to its source over a weak link, which yields null once
 * the source is gone.
 */
#include "host/data/DataModel.h"

#include "host/data/IDataSource.h"

namespace Host {

IDataSource<>* DataModel::DataSource() const {
    const auto link = dataSource.lock();
    return link ? *link : nullptr;
}

bool DataModel::Save() {
    IDataSource<>* source = DataSource();
    return source && source->Save();
}

bool DataModel::Close() {
    IDataSource<>* source = DataSource();
    return !source || source->Close(true);
}

}  // namespace Host
