#pragma once
#include <map>

#include "engine/defense/Plans.h"
#include "match/presentation/players/FieldCast.h"
#include "tools/matches/HeadlessGame.h"

namespace Match {
// What can't be, and would be seen.
ENUM(SeenFault, InEachOther, BallThrough, Jump, OffBase, SlidingFoot)

// A game whose people are drawn, as far as that goes without a window. While a play is on it looks at their bones after
// each step.
class SeenGame : public PlayedGame {
public:
    explicit SeenGame(const Exhibition& exhibition);
    std::string Json() const;

private:
    struct Man {
        std::string name;
        Vec3 head{0}, hips{0};
        std::array<Vec3, 2> ankles, toes;
        bool isTagging = false;
    };
    struct Flight {
        Engine::BallType kind{};
        Vec3 place{0};
        int steps = 0;
        std::map<std::string, int> through;  // whom, and in which step
    };

    void Look();
    void LookAtMen();
    void LookAtPairs();
    void LookAtBall();
    void LookAtBase();
    void Land();
    void Note(SeenFault fault, const std::string& who) { ++faults[{turn().number, fault, who}]; }

    Ref<FieldCast> cast;
    std::map<const SceneObject*, Man> men, before;
    std::optional<Flight> flight;
    Engine::DThrowCatchInfo thrown;
    std::map<std::tuple<int, SeenFault, std::string>, int> faults;  // of which turn, and in how many steps
    int catchesOnBase = 0, stepsDown = 0;
};
}  // namespace Match
