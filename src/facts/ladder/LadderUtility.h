#pragma once
#include <string>
#include <string_view>

#include "facts/ladder/LadderType.h"

namespace MyClub {
struct LadderInfo;
}

namespace MyClub::Utility {
int GetLadderTitle(LadderType type);  // a text: "Action ladder"

// Of the grade that an account has on a ladder. Without one the texts are empty.
std::string GetLadderGradeName(const LadderInfo& ladder);
std::string GetLadderGradeName(int grade);  // a row of MyClubVersusGroupTBL
std::string GetLadderGradeIcon(const LadderInfo& ladder);

std::string AccountNamePlusDots(std::string_view);  // as much of a long name as a narrow row takes
}  // namespace MyClub::Utility
