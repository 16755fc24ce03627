#pragma once
#include "cards/PlayerPitchStat.h"
#include "cards/PlayerPosition.h"
#include "cards/PlayerStat.h"
#include "cards/tables/PlayerTBL.h"
#include "match/data/TurnRecords.h"

namespace Match {
class Player;

// The nine cells of the strike zone, row by row from the top.
ENUM(PitchCourse, LeftUp, Up, RightUp, Left, Center, Right, LeftDown, Down, RightDown)

namespace MatchUtility {
// The strike zone, in the plate's upright plane: StrikeZone.cpp
void CalcStrikeZone();  // from the table, for the match and its ball game
const Box& strikeZoneSize();
Vec2 strikeZoneCenter();
bool CheckStrikeZone(Vec2 point);        // its edges don't count
float DistanceFromZone(Vec2 point);      // below 0 inside
bool IsLinePitch(Vec2 point);            // a strike at the sides or in the top third
PitchCourse GetPitchCourse(Vec2 point);  // the nearest cell
strikezoneArea GetStrikeZoneArea(Vec2 point);

// Where the computer aims, and how far a pitch strays: PitchAim.cpp
inline constexpr float ballWidth = 0.072f;  // what the tables count scatter in
bool IsAIStrikePitching();
Vec2 GetPitchPos(strikezoneArea area, float control);
Vec2 GetRandomStrikePitch();
Vec2 GetRandomBallPitch();
struct CatcherLead {
    PitchType pitchType = PitchType::Max;  // Max for a pitcher without pitches
    Vec2 position{0};
};
CatcherLead CalcCatcherLead(float control);
float GetPitchControlRange(Vec2 aim);
Vec2 CorrectionPitchPos(Vec2 aim);  // how far it misses

// Ratings and chance
float Ratio(float min, float max, float value, bool unclamped = false);
float Ratio_Stat(float stat);
inline float LerpByStat(float min, float max, float stat) { return min + (max - min) * Ratio_Stat(stat); }
float CorrectionStatVS(float pitcherStat, float batterStat);  // from -1 to 1, as the table has it
bool CheckRandomPer100(float percent);
Vec2 RandomInCircle();

// Facts
bool IsCrisis();                 // a runner is in scoring position
PlayerDetailStat CommandStat();  // the one that counts now
bool IsFastBall(const Player& pitcher, int pitchTID);
bool IsLeftHand(bool isThrow, PlayerHand hand);  // a switch hitter counts as right
constexpr bool IsLeftPitch(PlayerPitcherHand hand) {
    return hand >= PlayerPitcherHand::L_Over && hand <= PlayerPitcherHand::L_Under;
}
E_PLAYER_POSITION ConvertPositionType(PlayerPosition position);
Vec3 GetBasePos(BaseType base);
bool IsHomeDugOut1B(int stadiumTID);
float DistanceFromFenceToPosition(Vec3 position);
}  // namespace MatchUtility
}  // namespace Match
