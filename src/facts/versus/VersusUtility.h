#pragma once
#include <string>
#include <string_view>

#include "facts/versus/VersusType.h"
#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class Atlas;
class Image;
class Text;
namespace MyClub {
struct VersusInfo;
}

namespace MyClub::Utility {
Shared<Atlas> GetMyClubAtlas();
int GetVersusTitle(VersusType type);  // a text: "Action ladder"

// Of the grade that an account has on a ladder. Without one the texts are empty, and the image stays.
std::string GetVersusGradeName(const VersusInfo& ladder);
std::string GetVersusGradeName(int grade);  // a row of MyClubVersusGroupTBL
std::string GetVersusGradeIcon(const VersusInfo& ladder);
void SetVersusGradeIcon(const VersusInfo& ladder, const Ref<Image>& image);
void SetVersusGradeIcon(int grade, const Ref<Image>& image);  // a row of MyClubVersusGroupTBL; hidden without one

std::string AccountNamePlusDots(std::string_view);  // as much of a long name as a narrow row takes

// Points and rank on a ladder. Ranks beyond the limit have a text of their own, which gets the limit.
void SetVersusSeasonStatus(const Ref<Text>& text, int point, int rank, int originStrTID, int overStrTID,
                           int originalFontSize, int overCaseFontSize, int maxDisplayRank);
}  // namespace MyClub::Utility
