#pragma once
#include "presentation/graphics/environment/EnvKey.h"
#include "runtime/base/Color.h"

// What scenes keep for each key: plain values that blend into each other. An entry names them once:
//     struct Ambient : EnvKey {
//         Color ambientColor = Color::Clear();
//         template <class F> static void Each(F visit) { visit(&Ambient::ambientColor); }
//     };
namespace Graphics {

// In bytes, and what is less than one is cut off.
inline Color LerpBytes(const Color& a, const Color& b, float t) {
    uint32_t from = a.Packed(), to = b.Packed(), mixed = 0;
    for (int shift = 0; shift < 32; shift += 8) {
        float low = float(from >> shift & 255), high = float(to >> shift & 255);
        mixed |= uint32_t(low + (high - low) * t) << shift;
    }
    return Color::Unpacked(mixed);
}

template <class DATA>
concept EnvEntry = requires {
    DATA::Each([](auto) {});
};

// From a to b. What can't be mixed stays a's until `line`.
template <class T>
void LerpBy(T& out, const T& a, const T& b, float t, float line = 1) {
    t = std::clamp(t, 0.0f, 1.0f);
    if constexpr (EnvEntry<T>)
        T::Each([&](auto value) { LerpBy(out.*value, a.*value, b.*value, t, line); });
    else if constexpr (std::is_same_v<T, float>)
        out = a + (b - a) * t;
    else if constexpr (std::is_same_v<T, Color>)
        out = LerpBytes(a, b, t);
    else if constexpr (std::is_same_v<T, Quat>)
        out = Nlerp(a, b, t);
    else
        out = t < line ? a : b;
}

template <class T>
void CopyBy(T& out, const T& a) {
    LerpBy(out, a, a, 0);
}

}  // namespace Graphics
