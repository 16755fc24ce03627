#pragma once
#include "runtime/object/Ref.h"

class Text;

namespace MyClub::Utility {
// Points and rank on a ladder. Ranks beyond the limit have a text of their own, which gets the limit.
void SetVersusSeasonStatus(const Ref<Text>& text, int point, int rank, int originStrTID, int overStrTID,
                           int originalFontSize, int overCaseFontSize, int maxDisplayRank);
}  // namespace MyClub::Utility
