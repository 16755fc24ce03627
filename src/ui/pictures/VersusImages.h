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

// Points and rank on a ladder, in one of two texts: who is too far down to be counted has the second.
void SetLadderStatus(const LadderInfo& ladder, const Ref<Text>& text, int stringID, int farDownStringID);
}  // namespace MyClub::Utility
