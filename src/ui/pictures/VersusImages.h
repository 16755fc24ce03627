#pragma once
#include "facts/ladder/LadderUtility.h"
#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class Atlas;
class Image;
class Text;

// How a place on a ladder looks.
namespace MyClub::Utility {
Shared<Atlas> GetMyClubAtlas();

// Of the grade that an account has on a ladder. Without one the image stays.
void SetLadderGradeIcon(const LadderInfo& ladder, const Ref<Image>& image);
void SetLadderGradeIcon(int grade, const Ref<Image>& image);  // a row of MyClubVersusGroupTBL; hidden without one

// Points and rank on a ladder. Ranks beyond the limit have a text of their own, which gets the limit.
void SetLadderStatus(const Ref<Text>& text, int point, int rank, int originStrTID, int overStrTID, int originalFontSize,
                     int overCaseFontSize, int maxDisplayRank);
}  // namespace MyClub::Utility
