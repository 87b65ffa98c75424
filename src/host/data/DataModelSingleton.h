#pragma once
#include "engine/core/Run.h"
#include "host/app/AppHost.h"
#include "host/data/IDataSourceFactory.h"
#include "host/data/IDataSourceHub.h"
#include "host/storage/IStorageService.h"

namespace Host {

// A model that is there once and loads itself when first asked for: from the active host's source that is called like
// the class, or else from a default one that it adds there.
//
//     class Settings : public DataModelSingleton<Settings> { … };
//     Settings::Instance().volume = 0.5f;      // saved with the next pause
template <class T>
class DataModelSingleton : public DataModel {
public:
    static T& Instance() {
        if (*instance) return **instance;
        IAppHost* host = AppHost::Instance();
        IDataSourceHub* hub = host ? host->StorageService().DataSources() : nullptr;
        if (!hub) throw Engine::InvalidOperation("Data models are there once a host's storage service runs.");

        const std::string& identifier = DataSourceUtilities::GetIdentifierFromType<T>();
        auto source = DataSourceHubExtensions::GetDataSource<T>(*hub, identifier);
        if (!source) {
            source = host->StorageService().DataSourceFactory()->CreateDefaultDataSource<T>(identifier);
            hub->Add(source);
        }
        source->Load();
        *instance = std::static_pointer_cast<T>(source->DataModel()->shared_from_this());
        return **instance;
    }

    // Its source leaves the hub, and the next Instance loads afresh. Nothing of that when saving failed.
    bool Close() override {
        const IDataSource<>* source = DataSource();
        if (!DataModel::Close()) return false;
        IAppHost* host = source ? AppHost::Instance() : nullptr;
        if (IDataSourceHub* hub = host ? host->StorageService().DataSources() : nullptr) hub->Remove(*source);
        instance->reset();
        return true;
    }

private:
    static inline Engine::PerRun<std::shared_ptr<T>> instance;
};

}  // namespace Host
