#pragma once
#include <functional>
#include <vector>

#include "runtime/base/Enum.h"

namespace Match {
ENUM(RescType, Cache, Stadium, Player, Match, Judge, Max)

// What a match needs before it begins, as a list of small steps. This one runs them all at once.
class RescLoader {
public:
    using Load = std::function<bool()>;  // false: not yet

    virtual ~RescLoader() = default;
    static void ADD(RescType type, Load load);  // to the loader of the running match
    void AddResc(RescType type, Load load) { rescList.push_back({type, std::move(load)}); }

    virtual void Loading();
    virtual void Break() { rescList.clear(); }
    float loadRatio() const { return float(loadCount + 1) / float(std::max(rescList.size(), loadCount) + 1); }

    bool isDone = false;

protected:
    struct GameResc {
        RescType type;
        Load load;
    };
    std::vector<GameResc> rescList;
    size_t loadCount = 0;
};
}  // namespace Match
