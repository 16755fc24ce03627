#pragma once
#include "match/presentation/sound/CommentatorTables.h"

// Whether a line is true of the running match.
namespace Tavo::Sound::CommentaryCondition {
struct BattedBall {
    float LR = 0, LH = 0;  // degrees toward first base, and up
    float distance = 0;    // to its first impact
    float force = 0;
};

bool CommentatorConditionCheck(const CommentatorListData& line);
// Some lines are about balls that go a certain way. Any ball fits the others.
bool BattingCondition(CommentatorFuncType kind, int param, const BattedBall& ball);
}  // namespace Tavo::Sound::CommentaryCondition
