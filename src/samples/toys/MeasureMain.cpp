// Measures the toys' models and writes what they say about grinding into the toys' data. Run it after changing a model,
// the line's height or how deep the tip reaches into the wheel:
//
//     measure            all toys
//     measure Bat Bomb   these
#include "engine/loop/Runtime.h"
#include "engine/meshes/Mesh.h"
#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"
#include "samples/toys/ToyMeasures.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"

#include <algorithm>
#include <cstdio>

using namespace Engine;
using namespace Tambrel;

namespace {

// Gives a field a new value, or adds it at the end. Everything else in the file stays as people wrote it.
void SetField(std::string& yaml, const std::string& field, float value) {
    char number[32];
    std::snprintf(number, sizeof number, "%.4g", static_cast<double>(value));
    const std::string start = "\n" + field + ": ";
    const size_t found = yaml.find(start);
    if (found == std::string::npos) {
        yaml += start.substr(1) + number + "\n";
        return;
    }
    const size_t from = found + start.size();
    yaml.replace(from, yaml.find_first_of(" \n", from) - from, number);
}

void Measure(GrindableType type, const std::string& dataPath) {
    const auto model = Resources::Load<Mesh>("Models/Grindables/" + NameOf(type));
    if (!model) throw InvalidOperation("The toy " + NameOf(type) + " has no model.");
    const GrindablesData& toys = DataHub::Grindables();
    const ToyMeasures measures = ToyMeasures::Of(*model, toys.Get(type)->grindLimitHeightRatio, toys.grinderCutOffset);

    const std::string file = Resources::Root() + "/" + dataPath + ".yaml";
    std::string yaml = Files::ReadText(file);
    SetField(yaml, "volumeToCut", measures.volumeToCut);
    SetField(yaml, "manualVolumeToSave", measures.ManualVolumeToSave());
    SetField(yaml, "autoRotateAndTiltVolumeToSave", measures.AutomaticVolumeToSave());
    SetField(yaml, "autoAttackAngleLimit", measures.angleLimit);
    Files::Write(file, yaml);
    std::printf("%-20s safe to %.0f degrees\n", NameOf(type).c_str(), static_cast<double>(measures.safeAngle));
}

}  // namespace

int main(int count, char** arguments) {
    const std::vector<std::string> wanted(arguments + 1, arguments + count);
    Runtime runtime;
    try {
        for (const auto& [type, path] : DataHub::Grindables().grindableAssetDataPaths) {
            if (wanted.empty() || std::ranges::find(wanted, NameOf(type)) != wanted.end()) Measure(type, path);
        }
    } catch (const Error& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
