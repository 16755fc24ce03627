#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/core/EngineTypes.h"
#include "runtime/base/Math.h"

namespace Match {
// The paths of the ball, the fielders and the runners in one play, from above. A dot marks every second.
class PlayPicture {
public:
    void Trace();  // after each step
    void Clear() { *this = {}; }
    void Save(const std::string& file, const std::string& caption) const;  // as a PNG, while the match still runs

private:
    using Path = std::vector<Vec3>;
    Path ball;
    std::array<Path, +ePP_RUNNER_3B + 1> players;  // by role
};
}  // namespace Match
