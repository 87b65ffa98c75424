#pragma once
#include "engine/describe/Class.h"
#include "host/data/DataModel.h"

namespace Host {

// Keeps one data model in a durable place. For the main thread.
template <>
class IDataSource<void> {
public:
    virtual ~IDataSource() = default;

    virtual const std::string& Identifier() const = 0;
    virtual Host::DataModel* DataModel() const = 0;  // null while none is loaded
    virtual const Engine::Class& DataModelType() const = 0;
    virtual bool IsLoaded() const = 0;
    virtual bool IsExists() = 0;  // whether anything is stored

    // Keeps a model that it has. Where nothing can be read, the model is a new one.
    virtual void Load() = 0;
    // False without a model, and when it couldn't be written: the log says why.
    virtual bool Save() = 0;
    // Removes what is stored; a loaded model stays.
    virtual void Delete() = 0;
    // Lets go of the model. False when that was to be saved and couldn't be: then it is kept.
    virtual bool Close(bool save) = 0;
};

// The same for those who know the model's class.
template <class T>
class IDataSource : public IDataSource<> {
public:
    T* DataModel() const override = 0;
};

}  // namespace Host
