#pragma once
#include "net/wire/Fields.h"
#include "runtime/base/Random.h"

// Fills the fields of any packet, as somebody does who writes a client of his own. Numbers that mean something are
// known by their kind, so that many cards don't hide the few listings.
class RandomFields {
public:
    using Numbers = std::vector<std::vector<int64_t>>;

    RandomFields(Random& chance, const Numbers& known, size_t usual)
        : chance(chance), known(known), emptiness(0.45f * float(chance.Int(0, 3))), usual(known[usual]) {}

    template <class... T>
    void operator()(T&... fields) {
        (Fill(fields), ...);
    }

private:
    const std::vector<int64_t>& AnyKind() { return known[size_t(chance.Int(0, int(known.size())))]; }
    int64_t Number() {
        if (chance.Chance(0.3f)) return chance.Int(0, 30);
        if (chance.Chance(0.05f)) return int32_t(chance.Next());
        auto& kind = chance.Chance(0.8f) ? usual : AnyKind();
        return kind.empty() ? 0 : kind[size_t(chance.Int(0, int(kind.size())))];
    }

    template <class T>
    requires std::is_arithmetic_v<T>
    void Fill(T& field) {
        constexpr bool isShort = sizeof(T) < sizeof(int32_t);  // a place, a type or a count
        field = T(isShort && chance.Chance(0.9f) ? chance.Int(0, chance.Chance(0.5f) ? 3 : 13) : Number());
    }
    void Fill(std::string& text) {
        constexpr const char* words[] = {"", "kim", "Lefty", "Sunday Cup", "'; --", "{0}", "\xEA\xB0\x80", "7"};
        text = words[chance.Int(0, std::size(words))];
    }
    void Fill(Guid& id) { id = Guid::Random(); }
    void Fill(DateTime& date) { date = DateTime::Of(2026, 5, chance.Int(10, 15), chance.Int(0, 24), 0); }
    template <class T>
    void Fill(std::vector<T>& list) {
        list.resize(chance.Chance(emptiness) ? 0 : size_t(chance.Int(1, 4)));
        for (T& element : list) Fill(element);
    }
    template <class T, size_t N>
    void Fill(std::array<T, N>& list) {
        for (T& element : list) Fill(element);
    }
    template <class T>
    void Fill(std::optional<T>& field) {
        if (chance.Chance(0.5f)) Fill(field.emplace());
    }
    template <class T>
    requires requires(T& field, RandomFields& fields) { field.Fields(fields); }
    void Fill(T& field) { field.Fields(*this); }

    Random& chance;
    const Numbers& known;
    const float emptiness;  // of this packet's lists
    const std::vector<int64_t>& usual;
};
