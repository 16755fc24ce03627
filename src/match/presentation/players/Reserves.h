#pragma once
#include "match/presentation/players/PlayerModel.h"
#include "runtime/object/Shared.h"

class MotionClip;
class SceneObject;

namespace Match {
class Player;
class Team;
}  // namespace Match

// Those who wait in the dugouts, each as himself: some on the bench, some at the rail. They get up and cheer when
// their side has scored.
class Reserves {
public:
    void Draw(float seconds);

private:
    struct Reserve {
        int cardTID = 0;
        PlayerModel model;
        Shared<MotionClip> waiting, cheering;
        float time = 0;   // his own, so that no two move in step
        float risen = 0;  // from 0, waiting, to 1, cheering

        void Pose(float seconds, bool isGlad);
    };
    struct Side {
        std::vector<Reserve> men;
        int score = 0;
        float joy = 0;  // seconds

        void Rejoice(int newScore, bool hasHomered, float seconds);
        bool Bring(const Match::Team& team, const SceneObject& dugout);
        void Show(const Match::Team& team, bool isSeen, float seconds);
    };

    std::array<Side, 2> sides;  // away and home
};
