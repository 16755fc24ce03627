#pragma once
#include <map>

#include "match/data/TurnRecords.h"
#include "match/walks/PitchReader.h"
#include "tools/matches/HeadlessGame.h"

namespace Match {
// How he moves his bat: the usual controls do it for him, unless he wants to; the second ones only if he asks for it.
ENUM(BatControls, Usual, UsualByHand, Second, SecondFollowing)

// A person who plays a whole match, the same way from beginning to end.
struct Duelist {
    enum class AtBat { Swings, Bunts };

    static const Duelist& Named(std::string_view name);

    std::string_view name, kind;
    AtBat atBat = AtBat::Swings;
    bool sendsRunners = false;  // with every pitch
    bool runsOn = false;        // on every hit, as far as it goes
    std::optional<Vec2> pitch;  // always his first one, and always there: the edges of the zone are at -1 and 1, away
                                // from the batter and up
};

// A person against the computer. What he sees on the screen is worked out here, and his hands act on the match itself.
class DuelGame : public PlayedGame {
public:
    DuelGame(const Exhibition& game, const Duelist& person, BatControls controls, float lateness = 0);
    void SetPitch(std::string_view name);  // the computer's pitchers throw no other, as well as those that they choose
    void PlayToEnd();
    std::string Json() const;

private:
    // Of one kind of pitch
    struct Tally {
        int pitches = 0, atBats = 0, hits = 0;
    };

    void Act();
    void Pitch();
    PitchRelease Release(Vec2 aim);
    void GetReadyToBat();
    void ThrowOnlyPitch();
    void SeePitch();
    void WatchPitch();
    void Note(const Turn& turn);
    bool isByHand() const { return controls == BatControls::UsualByHand || controls == BatControls::Second; }
    bool hasNeedle() const { return controls == BatControls::Second || controls == BatControls::SecondFollowing; }

    const Duelist& person;
    PitchReader eyes;
    BatControls controls;
    int onlyPitch = 0;
    InningType half;  // in which he bats
    GameStateType state = GameStateType::None;
    int stepsInState = 0;
    std::map<std::string, Tally> tallies;
    bool isInTime = false;  // his swing at this pitch, which was a strike
    int swingsInTime = 0, hitsInTime = 0;
    int pitchesSeen = 0, strikesSeen = 0;  // to him
};
}  // namespace Match
