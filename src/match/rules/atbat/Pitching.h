#pragma once
#include "match/rules/atbat/Act.h"

namespace Match {
// The pitch: what was chosen, and what the arm makes of it.
class Pitching : public Act {
public:
    using Act::Act;
    void Reset();

    // Pitching.cpp
    void SelectPitch(int TID, Vec2 position, PitchRelease release);
    void CatcherLead();       // the computer's choice, and what the user finds chosen for him
    void OnPitchInfo();       // the choice becomes the pitch of the turn
    void OnPitchInfoAtIBB();  // well wide of the plate, with no risk
    Vec2 CalcPitchIndicatorPos(int TID, Vec2 position) const;  // where it seems to go
    static float CalcBallReachTime(const Player& pitcher, int TID, PitchRelease release, float speedRatio);
    float CalcBallMovement(int TID, PitchRelease release) const;

    // What can go wrong: CarelessPitch.cpp
    PitchRelease CalcAIPitchRelease() const;
    CarelessPitchType CalcCarelessPitch(Vec2 aim, bool alreadyFail) const;  // having failed, it goes wrong somehow
    static CarelessPitchType CalcCarelessPitchRelease(PitchRelease release);
    void AdjustPitching(PitchInfo& pitch) const;
    void OnCheckHitByPitch();
    void OnCheckWildPitch();
    bool IsWildPitch() const;

    int pitchTID = 0;
    Vec2 pitchPos{0};
    PitchRelease pitchRelease = PitchRelease::Max;  // Max: the computer draws it

private:
    void Release(PitchInfo& pitch) const;
    void Throw(PitchInfo pitch, float speedRatio);
    WildPitchInfo CalcWildPitch() const;
};
}  // namespace Match
