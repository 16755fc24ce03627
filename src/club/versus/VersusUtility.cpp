#include "club/versus/VersusUtility.h"

#include "club/versus/MyClubVersusGroupTBL.h"
#include "club/versus/Versus.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

Shared<Atlas> MyClub::Utility::GetMyClubAtlas() { return UIUtil::GetAtlas("MyClub"); }

std::string MyClub::Utility::GetVersusGradeName(const VersusInfo& ladder) {
    auto grade = MyClubVersusGroupTBL::GetData(ladder.curRank.grade);
    return grade ? AppString::GetString(grade->stringID) : "";
}

std::string MyClub::Utility::GetVersusGradeIcon(const VersusInfo& ladder) {
    auto grade = MyClubVersusGroupTBL::GetData(ladder.curRank.grade);
    return grade ? grade->icon : "";
}

void MyClub::Utility::SetVersusGradeIcon(const VersusInfo& ladder, const Ref<Image>& image) {
    if (auto icon = GetVersusGradeIcon(ladder); !icon.empty()) UIUtil::SetImage(image, GetMyClubAtlas(), icon);
}

void MyClub::Utility::SetVersusSeasonStatus(const Ref<Text>& text, int point, int rank, int originStrTID,
                                            int overStrTID, int originalFontSize, int overCaseFontSize,
                                            int maxDisplayRank) {
    bool isOver = rank > maxDisplayRank;
    int fontSize = isOver ? overCaseFontSize : originalFontSize;
    if (text && fontSize > 0) text->SetFontSize(float(fontSize));
    UIUtil::SetText(text, isOver ? overStrTID : originStrTID, point, std::min(rank, maxDisplayRank));
}
