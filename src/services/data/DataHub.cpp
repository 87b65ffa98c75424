#include "services/data/DataHub.h"

#include "engine/core/Run.h"
#include "engine/resources/ContentProblem.h"
#include "engine/resources/Resources.h"
#include "services/data/CameraData.h"
#include "services/data/ChestsData.h"
#include "services/data/FunFairData.h"
#include "services/data/GrindablesData.h"
#include "services/data/GuiData.h"
#include "services/data/JudgesData.h"
#include "services/data/LobbyData.h"
#include "services/data/MetaShopData.h"
#include "services/data/PowerMeterData.h"
#include "services/data/RouletteData.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/ShopData.h"
#include "services/data/TargetsData.h"
#include "services/data/levels/LevelsData.h"

using namespace Engine;

namespace Tambrel {

namespace {

template <class T>
const T& Read(const char* name) {
    static PerRun<std::shared_ptr<const T>> kept;
    std::shared_ptr<const T>& data = *kept;
    if (!data) {
        const std::string path = std::string("Data/") + name + "/Data_" + name;
        data = Resources::Load<T>(path);
        if (!data) ContentProblem::Raise({path + ".yaml", "", "", "It is missing."});
    }
    return *data;
}

std::shared_ptr<const ILobbyData>& KeptLobby() {
    static PerRun<std::shared_ptr<const ILobbyData>> kept;
    return *kept;
}

}  // namespace

const CameraData& DataHub::Camera() { return Read<CameraData>("Camera"); }
const ChestsData& DataHub::Chests() { return Read<ChestsData>("Chests"); }
const FunFairData& DataHub::FunFair() { return Read<FunFairData>("FunFair"); }
const GrindablesData& DataHub::Grindables() { return Read<GrindablesData>("Grindables"); }
const GuiData& DataHub::Gui() { return Read<GuiData>("Gui"); }
const JudgesData& DataHub::Judges() { return Read<JudgesData>("Judges"); }
const LevelsData& DataHub::Levels() { return Read<LevelsData>("Levels"); }
const MetaShopData& DataHub::MetaShop() { return Read<MetaShopData>("MetaShop"); }
const PowerMeterData& DataHub::PowerMeter() { return Read<PowerMeterData>("PowerMeter"); }
const RouletteData& DataHub::Roulette() { return Read<RouletteData>("Roulette"); }
const ShootingGalleryData& DataHub::ShootingGallery() { return Read<ShootingGalleryData>("ShootingGallery"); }
const ShopData& DataHub::Shop() { return Read<ShopData>("Shop"); }
const TargetsData& DataHub::Targets() { return Read<TargetsData>("Targets"); }

const ILobbyData& DataHub::Lobby() {
    static const LobbyDataMock empty;
    return KeptLobby() ? *KeptLobby() : empty;
}

void DataHub::SetLobby(std::shared_ptr<const ILobbyData> lobby) { KeptLobby() = std::move(lobby); }

}  // namespace Tambrel
