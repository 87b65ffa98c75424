#include "engine/meshes/Mesh.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Resources.h"
#include "samples/toys/ToyMeasures.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"

#include <cmath>

namespace Tambrel {

using namespace Engine;

// Somebody changed a model and didn't measure it again.
static void CheckMeasures(const GrindableAssetData& toy, const ContentCheck::Report& report) {
    const auto model = Resources::Load<Mesh>("Models/Grindables/" + NameOf(toy.grindableType));
    if (!model) return report("", "grindableType", "There is no model of this toy.");
    const ToyMeasures measures =
        ToyMeasures::Of(*model, toy.grindLimitHeightRatio, DataHub::Grindables().grinderCutOffset);
    const auto compare = [&](const char* field, float stated, float measured) {
        if (std::abs(stated - measured) <= 0.01f * measured) return;
        report("", field, "It doesn't fit the model. Run the program `measure`.");
    };
    compare("volumeToCut", toy.volumeToCut, measures.volumeToCut);
    compare("manualVolumeToSave", toy.manualVolumeToSave, measures.ManualVolumeToSave());
    compare("autoRotateAndTiltVolumeToSave", toy.autoRotateAndTiltVolumeToSave, measures.AutomaticVolumeToSave());
    compare("autoAttackAngleLimit", toy.autoAttackAngleLimit, measures.angleLimit);
}

[[maybe_unused]] static const bool areMeasuresChecked =
    ContentCheck::AddRule([](const Asset& asset, const ContentCheck::Report& report) {
        if (const auto* toy = dynamic_cast<const GrindableAssetData*>(&asset)) CheckMeasures(*toy, report);
    });

}  // namespace Tambrel
