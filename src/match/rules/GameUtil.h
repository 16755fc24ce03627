#pragma once
#include <optional>

#include "match/rules/MatchUtility.h"

// A pitch and a swing in the terms in which people see them.
namespace Match::GameUtil {
inline bool IsStrike(Vec2 point) { return MatchUtility::strikeZoneSize().contains(point); }
SwingTiming ConvertTiming(float timing);   // 0 is as early as a ball can be hit, 1 as late
int CalcPitchSpeedForUI(float reachTime);  // of the present pitch, in km/h

// The sign of a pitch's break: where it points, and how many marks it has.
struct PitchDirIndicators {
    int turn = 0, count = 0;
};
PitchDirIndicators GetPitchDirIndicatorsData(const PlayerPitchStat* pitch);
PitchDirIndicators GetPitchDirIndicatorsData(int pitchTID);  // these two of the man on the mound
PitchDirIndicators GetPitchDirIndicatorsData(PitchType slot);

// The pitch is drawn between the match's last two steps.
float SeenPitchTime(double gameTime);  // seconds since the release, as the screen has it when it shows that game time
Vec3 SeenPitch();                      // where this frame's picture has it

// The point between two that has come as far as the pitch. None before it shows, or once it is past the plate.
std::optional<Vec2> GetBallPickingPosition(Vec2 start, Vec2 end, bool showAll, float showRatio);
}  // namespace Match::GameUtil
