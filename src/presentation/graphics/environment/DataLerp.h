#pragma once
#include "presentation/graphics/environment/EnvData.h"

namespace Graphics {

// A fade from one entry, or one flag, to another.
template <class DATA>
class DataLerp {
public:
    float lerp() const { return sec > 0 ? ing / sec : 0; }  // what is left of it, from 1 to 0
    bool isActive() const { return ing > 0; }

    // Starts it, also in the middle of another one. False without time for it.
    bool Active(const DATA& from, const DATA& to, float seconds) {
        if (seconds <= 0) return false;
        str = from;
        end = to;
        sec = ing = seconds;
        return true;
    }
    void Update(float delta, DATA& data) {
        ing = std::max(ing - delta, 0.0f);
        if (ing > 0)
            LerpBy(data, end, str, lerp(), 0.5f);
        else
            CopyBy(data, end);
    }
    void Stop() { ing = 0; }

private:
    DATA str{}, end{};
    float sec = 0, ing = 0;
};

}  // namespace Graphics
