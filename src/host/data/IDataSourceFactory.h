/*
 * Lets a factory with ordinary virtual functions create sources typed by model class, as C++ has
 * no virtual templates. A Create template wraps the class in a Maker and passes it to one of the
 * protected virtuals, which calls InFile or UnderKey on it with the storage and serializer of its
 * choice. The source comes back without its class, and Typed restores that.
 */
#pragma once
#include "host/data/FileSystemDataSource.h"
#include "host/data/KeyValueDataSource.h"

namespace Host {

// Makes sources for one model class, on behalf of a factory, whose virtual functions can't know the class.
class IDataSourceMaker {
public:
    using Source = std::shared_ptr<IDataSource<>>;

    // The factory supplies the arguments; the model class and the identifier are the maker's own.
    virtual Source InFile(const std::string& path, std::shared_ptr<IFileSystemStorage> storage,
                          std::shared_ptr<ISerializer> serializer, StorageScope scope,
                          DataSourceBackupMode backupMode) const = 0;
    virtual Source UnderKey(const std::string& key, std::shared_ptr<IKeyValueStorage> storage,
                            std::shared_ptr<ISerializer> serializer) const = 0;
    virtual const std::string& Identifier() const = 0;

protected:
    // Protected and not virtual, so nobody can delete a maker through this interface.
    ~IDataSourceMaker() = default;
};

// Decides how models are stored when nobody says. An empty identifier stands for the name of the model's class.
class IDataSourceFactory {
public:
    virtual ~IDataSourceFactory() = default;

    template <class T>
    std::shared_ptr<IDataSource<T>> CreateDefaultDataSource(const std::string& identifier) {
        // The Maker is a temporary that lives until this statement ends, so an implementation must
        // not keep the reference it gets.
        return Typed<T>(CreateDefault(Maker<T>(identifier)));
    }
    template <class T>
    std::shared_ptr<IDataSource<T>> CreateDefaultKeyValueDataSource(const std::string& identifier,
                                                                    const std::string& key) {
        return Typed<T>(CreateUnderKey(Maker<T>(identifier), key));
    }
    template <class T>
    std::shared_ptr<IDataSource<T>> CreateDefaultFileSystemDataSource(const std::string& identifier,
                                                                      const std::string& path, StorageScope scope) {
        return Typed<T>(CreateInFile(Maker<T>(identifier), path, scope));
    }

protected:
    using Source = IDataSourceMaker::Source;

    // What a factory implements; each gives a source from the maker.
    virtual Source CreateDefault(const IDataSourceMaker& make) = 0;
    virtual Source CreateUnderKey(const IDataSourceMaker& make, const std::string& key) = 0;
    virtual Source CreateInFile(const IDataSourceMaker& make, const std::string& path, StorageScope scope) = 0;

private:
    template <class T>
    class Maker final : public IDataSourceMaker {
    public:
        // The class name is filled in here, before a factory sees the maker, so Identifier() can
        // serve to build a path: for a class Settings without an identifier it gives Settings, and
        // the default file becomes Settings.dat.
        explicit Maker(const std::string& identifier)
            : identifier(identifier.empty() ? DataSourceUtilities::GetIdentifierFromType<T>() : identifier) {}

        Source InFile(const std::string& path, std::shared_ptr<IFileSystemStorage> storage,
                      std::shared_ptr<ISerializer> serializer, StorageScope scope,
                      DataSourceBackupMode backupMode) const override {
            return std::make_shared<FileSystemDataSource<T>>(identifier, path, storage, serializer, scope, backupMode);
        }
        Source UnderKey(const std::string& key, std::shared_ptr<IKeyValueStorage> storage,
                        std::shared_ptr<ISerializer> serializer) const override {
            return std::make_shared<KeyValueDataSource<T>>(identifier, key, storage, serializer);
        }
        const std::string& Identifier() const override { return identifier; }

    private:
        std::string identifier;
    };

    template <class T>
    static std::shared_ptr<IDataSource<T>> Typed(const Source& source) {
        // The cast is null both for a factory that returned null and for a source of another model
        // class, so either ends in the InvalidCast. On success the result shares ownership with
        // the source.
        auto typed = std::dynamic_pointer_cast<IDataSource<T>>(source);
        if (!typed)
            throw Engine::InvalidCast("The factory made no data source for " + RuntimeTypeName(typeid(T)) + ".");
        return typed;
    }
};

// The same for sources that are called like their model's class.
namespace DataSourceFactoryExtensions {

// These are free functions over the public templates, so a factory has nothing more to implement
// for them.
template <class T>
std::shared_ptr<IDataSource<T>> CreateDefaultDataSource(IDataSourceFactory& factory) {
    return factory.CreateDefaultDataSource<T>("");
}

template <class T>
std::shared_ptr<IDataSource<T>> CreateDefaultKeyValueDataSource(IDataSourceFactory& factory, const std::string& key) {
    return factory.CreateDefaultKeyValueDataSource<T>("", key);
}

template <class T>
std::shared_ptr<IDataSource<T>> CreateDefaultFileSystemDataSource(IDataSourceFactory& factory, const std::string& path,
                                                                  StorageScope scope) {
    return factory.CreateDefaultFileSystemDataSource<T>("", path, scope);
}

}  // namespace DataSourceFactoryExtensions

}  // namespace Host
