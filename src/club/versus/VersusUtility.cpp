#include "club/versus/VersusUtility.h"

#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

void MyClub::Utility::SetVersusSeasonStatus(const Ref<Text>& text, int point, int rank, int originStrTID,
                                            int overStrTID, int originalFontSize, int overCaseFontSize,
                                            int maxDisplayRank) {
    bool isOver = rank > maxDisplayRank;
    int fontSize = isOver ? overCaseFontSize : originalFontSize;
    if (text && fontSize > 0) text->SetFontSize(float(fontSize));
    UIUtil::SetText(text, isOver ? overStrTID : originStrTID, point, std::min(rank, maxDisplayRank));
}
