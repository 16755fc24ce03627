#pragma once

// What holds for every match.
namespace GameGlobal {
int LimitStat(int stat);  // a rating stays within the limits of DefaultCommonTBL
}
