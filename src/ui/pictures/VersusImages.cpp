#include "ui/pictures/VersusImages.h"

#include "facts/versus/MyClubVersusGroupTBL.h"
#include "facts/versus/Versus.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

Shared<Atlas> MyClub::Utility::GetMyClubAtlas() { return UIUtil::GetAtlas("MyClub"); }

void MyClub::Utility::SetVersusGradeIcon(const VersusInfo& ladder, const Ref<Image>& image) {
    if (auto icon = GetVersusGradeIcon(ladder); !icon.empty()) UIUtil::SetImage(image, GetMyClubAtlas(), icon);
}

void MyClub::Utility::SetVersusGradeIcon(int grade, const Ref<Image>& image) {
    auto group = MyClubVersusGroupTBL::GetData(grade);
    UIUtil::SetActive(image, bool(group));
    if (group) UIUtil::SetImage(image, GetMyClubAtlas(), group->icon);
}

void MyClub::Utility::SetVersusSeasonStatus(const Ref<Text>& text, int point, int rank, int originStrTID,
                                            int overStrTID, int originalFontSize, int overCaseFontSize,
                                            int maxDisplayRank) {
    bool isOver = rank > maxDisplayRank;
    int fontSize = isOver ? overCaseFontSize : originalFontSize;
    if (text && fontSize > 0) text->SetFontSize(float(fontSize));
    UIUtil::SetText(text, isOver ? overStrTID : originStrTID, point, std::min(rank, maxDisplayRank));
}
