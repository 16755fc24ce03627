#pragma once
#include <string>
#include <string_view>

#include "facts/versus/VersusType.h"

namespace MyClub {
struct VersusInfo;
}

namespace MyClub::Utility {
int GetVersusTitle(VersusType type);  // a text: "Action ladder"

// Of the grade that an account has on a ladder. Without one the texts are empty.
std::string GetVersusGradeName(const VersusInfo& ladder);
std::string GetVersusGradeName(int grade);  // a row of MyClubVersusGroupTBL
std::string GetVersusGradeIcon(const VersusInfo& ladder);

std::string AccountNamePlusDots(std::string_view);  // as much of a long name as a narrow row takes
}  // namespace MyClub::Utility
