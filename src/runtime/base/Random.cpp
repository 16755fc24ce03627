#include "runtime/base/Random.h"

#include <algorithm>
#include <map>
#include <random>
#include <string>

namespace {
struct Streams {
    uint64_t seed = std::random_device()();
    std::map<std::string, Random, std::less<>> byName;
};
Streams& AllStreams() {
    static auto* streams = new Streams;
    return *streams;
}

uint64_t Mix(uint64_t x) {  // splitmix64
    x = (x ^ x >> 30) * 0xBF58476D1CE4E5B9;
    x = (x ^ x >> 27) * 0x94D049BB133111EB;
    return x ^ x >> 31;
}
}  // namespace

Random::Random(uint64_t seed, std::string_view name) : state(Mix(seed + 0x9E3779B97F4A7C15)) {
    for (char c : name) state = Mix(state ^ uint8_t(c)) + 0x9E3779B97F4A7C15;
}

Random& Random::Stream(std::string_view name) {
    auto& streams = AllStreams();
    auto found = streams.byName.find(name);
    if (found == streams.byName.end()) found = streams.byName.emplace(name, Random(streams.seed, name)).first;
    return found->second;
}

void Random::SeedAll(uint64_t seed) {
    AllStreams().seed = seed;
    for (auto& [name, stream] : AllStreams().byName) stream = Random(seed, name);
}

uint64_t Random::Seed() { return AllStreams().seed; }

uint32_t Random::Next() {  // PCG-XSH-RR
    uint64_t old = state;
    state = old * 6364136223846793005 + 1442695040888963407;
    uint32_t mixed = uint32_t((old >> 18 ^ old) >> 27), turn = uint32_t(old >> 59);
    return mixed >> turn | mixed << (-turn & 31);
}

float Random::Float(float from, float to) {
    auto [low, high] = std::minmax(from, to);
    return std::clamp(from + (to - from) * Value(), low, high);
}

int Random::Int(int from, int end) {
    if (end <= from) return from;
    uint64_t count = uint64_t(int64_t(end) - from);
    return int(from + int64_t(Next() * count >> 32));
}
