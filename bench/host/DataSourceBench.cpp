/*
 * Measures a full round of closing and loading a data source, for a model of growing size.
 * ScoreTable holds a list of rows and a dictionary, and the flag picks a file or a key-value
 * store. Each round saves what the one before has loaded, so the model must come back whole for
 * its size to stay the same.
 */
#include "engine/loop/Runtime.h"
#include "engine/storage/Files.h"
#include "host/data/DataSourceFactory.h"

#include <benchmark/benchmark.h>

using namespace Engine;
using namespace Host;

namespace {

struct ScoreTable : DataModel {
    struct Row {
        static void Describe(Describer<Row>& type) { ENGINE_FIELDS(Row, name, points); }
        std::string name = "Somebody";
        int points = 1000;
    };
    static void Describe(Describer<ScoreTable>& type) { ENGINE_FIELDS(ScoreTable, rows, bests); }
    std::vector<Row> rows;
    Dictionary<std::string, int> bests;
};

// Saving and loading should grow in line with the model: as BSON in a file, and as JSON in the preferences.
void SaveAndLoadModel(benchmark::State& state, bool isInFile) {
    const Runtime runtime;
    DataSourceFactory factory;
    const std::string file = Files::PersistentFolder() + "/Scores.dat";
    const auto source = isInFile
                            ? factory.CreateDefaultFileSystemDataSource<ScoreTable>("", file, StorageScope::Undefined)
                            : factory.CreateDefaultKeyValueDataSource<ScoreTable>("", "scores");
    source->Load();
    // The model is filled after a first Load. A size of 512 means 512 equal rows and 512
    // dictionary entries with different keys.
    source->DataModel()->rows.resize(static_cast<size_t>(state.range(0)));
    for (int i = 0; i < state.range(0); ++i) source->DataModel()->bests["level " + std::to_string(i)] = i;
    for (auto _ : state) {
        source->Close(true);
        source->Load();
    }
    // Gives Complexity() the size against which it fits the growth of the times.
    state.SetComplexityN(state.range(0));
}

}  // namespace

BENCHMARK_CAPTURE(SaveAndLoadModel, File, true)->Range(512, 32768)->Complexity()->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SaveAndLoadModel, Key, false)->Range(512, 32768)->Complexity()->Unit(benchmark::kMillisecond);
