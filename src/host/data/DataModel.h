#pragma once
#include <memory>

namespace Host {

template <class T = void>
class IDataSource;

// What an application keeps from run to run. The fields that the class describes are stored.
//
//     class Settings : public DataModel {
//     public:
//         static void Describe(Describer<Settings>& type) { type.Field("volume", &Settings::volume); }
//         float volume = 1;
//     };
class DataModel : public std::enable_shared_from_this<DataModel> {
public:
    virtual ~DataModel() = default;

    IDataSource<>* DataSource() const;  // the one that loaded it, as long as that lives

    virtual void OnAfterLoad() {}  // also for a new model; it has no source yet
    virtual void OnBeforeSave() {}

    bool Save();  // false without a source
    // Saves it and has its source let go of it. False when saving failed: then the source keeps it.
    virtual bool Close();

private:
    friend class DataSourceLink;
    std::weak_ptr<IDataSource<>*> dataSource;
};

// A source's end of the way from its models to it, which may outlive it.
class DataSourceLink {
public:
    explicit DataSourceLink(IDataSource<>* source) : source(std::make_shared<IDataSource<>*>(source)) {}
    DataSourceLink(const DataSourceLink&) = delete;
    DataSourceLink& operator=(const DataSourceLink&) = delete;

    void Attach(DataModel& model) const { model.dataSource = source; }

private:
    std::shared_ptr<IDataSource<>*> source;
};

}  // namespace Host
