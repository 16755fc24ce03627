#pragma once
#include <cstdint>
#include <span>

// A set of small indexes in one number. Indexes wrap at its width: 33 is 1 in 32 bits.
template <class Number>
class BitFlag {
public:
    constexpr BitFlag() = default;
    constexpr explicit BitFlag(Number value) : value(value) {}
    static constexpr BitFlag Of(std::initializer_list<int> indexes) { return Of(std::span(indexes)); }
    static constexpr BitFlag Of(std::span<const int> indexes) {
        BitFlag flag;
        flag.Active(indexes);
        return flag;
    }

    constexpr bool isActive() const { return value != 0; }
    constexpr bool IsActive(int index) const { return value & Bit(index); }
    constexpr bool operator[](int index) const { return IsActive(index); }
    constexpr void Active(int index) { value |= Bit(index); }
    constexpr void Active(std::span<const int> indexes) {
        for (int index : indexes) Active(index);
    }
    constexpr void Remove(int index) { value &= ~Bit(index); }
    constexpr void Clear() { value = 0; }
    constexpr bool operator==(const BitFlag&) const = default;

    static constexpr Number Attach(Number value, int index) { return value | Bit(index); }
    static constexpr Number Detach(Number value, int index) { return value & ~Bit(index); }

    Number value = 0;

private:
    static constexpr Number Bit(int index) { return Number(1) << (unsigned(index) % (sizeof(Number) * 8)); }
};

using Bit32Flag = BitFlag<uint32_t>;
using Bit64Flag = BitFlag<uint64_t>;
