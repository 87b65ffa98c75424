#pragma once
#include <concepts>
#include <functional>
#include <span>
#include <vector>
#include "engine/maths/Random.h"

namespace Tambrel {

class IRandom {
public:
    virtual ~IRandom() = default;
    virtual float NextFloat(float maxValue) = 0;  // from 0 on
};

// The game's shared chance.
class EngineRandomImpl final : public IRandom {
public:
    float NextFloat(float maxValue) override { return Engine::Random::Shared().Float(0, maxValue); }
};

// A generator of the caller's, which outlives this.
class FrameworkRandomImpl final : public IRandom {
public:
    explicit FrameworkRandomImpl(Engine::Random& random) : random(random) {}
    float NextFloat(float maxValue) override { return random.Float(0, maxValue); }

private:
    Engine::Random& random;
};

class IWeight {
public:
    virtual ~IWeight() = default;
    virtual float GetWeight() const = 0;
};

template <class T>
struct WeightedValue final : IWeight {
    WeightedValue(T value, int weight) : value(std::move(value)), weight(weight) {}
    float GetWeight() const override { return static_cast<float>(weight); }

    T value;
    int weight;
};

class IWeightProvider {
public:
    virtual ~IWeightProvider() = default;
    virtual int Count() const = 0;
    virtual float GetWeightAtIdx(int idx) const = 0;
};

// The providers only look at their list, which must outlive them.
template <class T>
class FuncWeightProvider : public IWeightProvider {
public:
    FuncWeightProvider(std::span<const T> items, std::function<float(const T&)> weightOf)
        : items(items), weightOf(std::move(weightOf)) {}
    int Count() const override { return static_cast<int>(items.size()); }
    float GetWeightAtIdx(int idx) const override { return weightOf(items[static_cast<size_t>(idx)]); }

private:
    std::span<const T> items;
    std::function<float(const T&)> weightOf;
};

struct FloatArrayWeightProvider final : FuncWeightProvider<float> {
    explicit FloatArrayWeightProvider(std::span<const float> weights) : FuncWeightProvider(weights, std::identity()) {}
};

struct IntListWeightProvider final : FuncWeightProvider<int> {
    explicit IntListWeightProvider(std::span<const int> weights) : FuncWeightProvider(weights, std::identity()) {}
};

template <std::derived_from<IWeight> T>
struct WeightListWeightProvider final : FuncWeightProvider<T> {
    explicit WeightListWeightProvider(std::span<const T> items) : FuncWeightProvider<T>(items, &IWeight::GetWeight) {}
};

// Picks a place of a list, the heavier the more often. A list of one has no choice; otherwise -1 means that nothing was
// picked, as when nothing has a weight. An empty list is an error.
namespace ProbabilityCalculator {

IRandom& DefaultRandom();

int GetChoiceIndexWithWeights(const IWeightProvider& weights, IRandom& random = DefaultRandom());
int GetChoiceIndexWithWeights(IRandom& random, std::span<const float> weights);
int GetChoiceIndexWithWeights(std::span<const int> weights, IRandom& random = DefaultRandom());

template <std::derived_from<IWeight> T>
int GetChoiceIndexWithWeights(const std::vector<T>& items, IRandom& random = DefaultRandom()) {
    return GetChoiceIndexWithWeights(WeightListWeightProvider<T>(items), random);
}

template <class T, std::invocable<const T&> WeightOf>
int GetChoiceIndexWithWeights(const std::vector<T>& items, WeightOf weightOf, IRandom& random = DefaultRandom()) {
    return GetChoiceIndexWithWeights(FuncWeightProvider<T>(items, std::move(weightOf)), random);
}

}  // namespace ProbabilityCalculator

}  // namespace Tambrel
