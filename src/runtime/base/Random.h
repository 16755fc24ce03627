#pragma once
#include <cstdint>
#include <functional>
#include <iterator>
#include <string_view>
#include <utility>

// Chance, in named streams: one that is asked more often doesn't change what the others give. The same seed plays the
// same game, on every machine.
class Random {
public:
    Random(uint64_t seed, std::string_view name);

    // The game's own streams, all from one seed.
    static Random& Stream(std::string_view name);
    static void SeedAll(uint64_t seed);
    static uint64_t Seed();

    uint32_t Next();
    float Value() { return float(Next() >> 8) / 0xFFFFFF; }  // 0 to 1, both possible
    float Float(float from, float to);                       // both ends possible
    int Int(int from, int end);                              // never `end`; `from` when there is nothing between
    bool Chance(float probability) { return Fraction() < probability; }  // 0 never, 1 always

    // The index of one of them: those that weigh more come more often, those without weight never. -1 when there is
    // none.
    template <class List, class Weight = std::identity>
    int Pick(const List& list, Weight weightOf = {}) {
        double total = 0;
        for (const auto& each : list) total += Weigh(std::invoke(weightOf, each));
        double rest = Fraction() * total;
        int index = 0, last = -1;
        for (const auto& each : list) {
            double weight = Weigh(std::invoke(weightOf, each));
            if (weight > 0) last = index;
            if (rest < weight) return index;
            rest -= weight;
            ++index;
        }
        return last;
    }

    template <class List>
    void Shuffle(List& list) {
        using std::swap;
        for (int i = int(std::size(list)) - 1; i > 0; --i) swap(list[i], list[Int(0, i + 1)]);
    }

private:
    static double Weigh(double weight) { return weight > 0 ? weight : 0; }
    double Fraction() { return Next() / 4294967296.0; }  // 0 to just below 1

    uint64_t state;
};
