/*
 * Measures Base64Stream in both directions over a MemoryStream, with a million bytes.
 */
#include "host/io/Base64Stream.h"
#include "host/io/MemoryStream.h"

#include <benchmark/benchmark.h>

#include <random>

using namespace Host;

// The target for both ways is 200 MB of plain bytes a second. Neither allocates.

static std::vector<uint8_t> BytesToEncode() {
    // The fixed seed gives the same bytes in every run. A million leaves a remainder of 1 when
    // divided by 3, so the text ends with padding.
    std::mt19937 random(1);
    std::vector<uint8_t> bytes(1'000'000);
    for (uint8_t& byte : bytes) byte = static_cast<uint8_t>(random());
    return bytes;
}

static void EncodeBase64(benchmark::State& state) {
    const std::vector<uint8_t> bytes = BytesToEncode();
    MemoryStream text;
    for (auto _ : state) {
        // Rewinds, so each round overwrites the same text instead of adding to it.
        text.SetPosition(0);
        Base64Stream(text, Base64StreamMode::Encode).Write(bytes);
    }
    state.SetBytesProcessed(state.iterations() * std::ssize(bytes));
}
BENCHMARK(EncodeBase64)->Unit(benchmark::kMillisecond);

static void DecodeBase64(benchmark::State& state) {
    std::vector<uint8_t> bytes = BytesToEncode();
    MemoryStream text;
    Base64Stream(text, Base64StreamMode::Encode).Write(bytes);
    for (auto _ : state) {
        text.SetPosition(0);
        benchmark::DoNotOptimize(Base64Stream(text, Base64StreamMode::Decode).Read(bytes));
    }
    // Counts the plain bytes, not the text, which is a third longer.
    state.SetBytesProcessed(state.iterations() * std::ssize(bytes));
}
BENCHMARK(DecodeBase64)->Unit(benchmark::kMillisecond);
