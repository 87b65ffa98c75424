#pragma once
#include "host/data/DataSourceUtilities.h"
#include "host/data/IDataSource.h"
#include "host/data/SerializerForms.h"

namespace Host {

// A data source but for the place where the model is stored.
template <class T>
class DataSource : public IDataSource<T>, public SerializerForms {
public:
    // Without an identifier it is called like the model's class.
    explicit DataSource(std::string identifier)
        : identifier(identifier.empty() ? DataSourceUtilities::GetIdentifierFromType<T>() : std::move(identifier)) {}

    const std::string& Identifier() const override { return identifier; }
    T* DataModel() const override { return dataModel.get(); }
    const Engine::Class& DataModelType() const override { return Engine::ClassOf<T>(); }
    bool IsLoaded() const override { return dataModel != nullptr; }

    void Load() override {
        if (dataModel) return;
        std::shared_ptr<T> model = DataSourceUtilities::ConvertToDataModel<T>(LoadDataModel());
        if (!model) model = std::make_shared<T>();
        Host::DataModel& loaded = *model;
        loaded.OnAfterLoad();
        link.Attach(loaded);
        dataModel = std::move(model);
    }

    bool Save() override {
        const std::shared_ptr<T> model = dataModel;
        if (!model) return false;
        static_cast<Host::DataModel&>(*model).OnBeforeSave();
        return SaveDataModel(*model);
    }

    bool Close(bool save) override {
        if (dataModel && save && !Save()) return false;
        dataModel.reset();
        return true;
    }

    virtual AnyObject LoadDataModel() = 0;  // none when nothing can be read
    virtual bool SaveDataModel(const T& model) = 0;

protected:
    // What was read as a model that belongs to no source.
    static std::shared_ptr<T> Peeked(const AnyObject& data) {
        std::shared_ptr<T> model = DataSourceUtilities::ConvertToDataModel<T>(data);
        if (model) static_cast<Host::DataModel&>(*model).OnAfterLoad();
        return model;
    }

private:
    std::string identifier;
    std::shared_ptr<T> dataModel;
    DataSourceLink link{this};
};

}  // namespace Host
