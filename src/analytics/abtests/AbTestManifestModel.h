#pragma once
#include "analytics/abtests/AbTestManifest.h"

namespace Analytics {

// The manifest as the server gives it; docs/ab-tests.md shows one.

class RemoteConfigModel final : public Tambrel::IRemoteConfigModel {
public:
    static void Describe(Engine::Describer<RemoteConfigModel>& type);

    const std::optional<std::string>& Version() const override { return version; }
    void SetVersion(std::optional<std::string> text) override { version = std::move(text); }
    const Engine::Json& Data() const override { return data; }
    void SetData(const Engine::Json& values) override { data = values; }

private:
    std::optional<std::string> version;
    Engine::Json data;
};

class AbTestDataModel final : public Tambrel::IAbTestDataModel {
public:
    static void Describe(Engine::Describer<AbTestDataModel>& type);

    int Percent() const override { return percent; }
    void SetPercent(int share) override { percent = share; }
    const Engine::Json& Data() const override { return data; }
    void SetData(const Engine::Json& groups) override { data = groups; }

    std::pair<std::optional<std::string>, Engine::Json> GetRandomTestData() const override;
    // Its share of those who take part; 0 when it names none that can be read.
    int GetTestGroupPercent(const std::string& testGroup) const;

private:
    int percent = 0;
    Engine::Json data;
};

class AbTestManifestModel final : public Tambrel::IAbTestManifestModel {
public:
    static void Describe(Engine::Describer<AbTestManifestModel>& type);

    // Setting keeps only an object of our own classes.
    std::shared_ptr<Tambrel::IAbTestDataModel> AbTest() const override { return AbTestDataModel; }
    void SetAbTest(std::shared_ptr<Tambrel::IAbTestDataModel> test) override;
    std::shared_ptr<Tambrel::IRemoteConfigModel> RemoteConfig() const override { return RemoteConfigModel; }
    void SetRemoteConfig(std::shared_ptr<Tambrel::IRemoteConfigModel> config) override;

    // What would hold for a new player. Each call draws a group.
    AbTestManifest ToManifest() const;

    std::shared_ptr<Analytics::RemoteConfigModel> RemoteConfigModel;
    std::shared_ptr<Analytics::AbTestDataModel> AbTestDataModel;
};

}  // namespace Analytics
