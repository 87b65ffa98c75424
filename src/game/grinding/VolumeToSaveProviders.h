#pragma once
#include "services/data/DataHub.h"
#include "services/data/GrindableAssetData.h"
#include "services/data/GrindablesData.h"

namespace Tambrel {

// How much of a toy's part to save must be lost to spoil it completely. That depends on how the player grinds.
class IVolumeToSaveProvider {
public:
    virtual ~IVolumeToSaveProvider() = default;
    virtual float Get() const = 0;
};

class GrindableAssetVolumeToSaveProvider : public IVolumeToSaveProvider {
public:
    explicit GrindableAssetVolumeToSaveProvider(GrindableType type) : data(DataHub::Grindables().Get(type)) {}
    const GrindableAssetData& GetGrindableAssetData() const { return *data; }

private:
    std::shared_ptr<const GrindableAssetData> data;
};

class ManualControlVolumeToSaveProvider final : public GrindableAssetVolumeToSaveProvider {
public:
    using GrindableAssetVolumeToSaveProvider::GrindableAssetVolumeToSaveProvider;
    float Get() const override { return GetGrindableAssetData().manualVolumeToSave; }
};

class AutoRotateAndTiltVolumeToSaveProvider final : public GrindableAssetVolumeToSaveProvider {
public:
    using GrindableAssetVolumeToSaveProvider::GrindableAssetVolumeToSaveProvider;
    float Get() const override { return GetGrindableAssetData().autoRotateAndTiltVolumeToSave; }
};

}  // namespace Tambrel
