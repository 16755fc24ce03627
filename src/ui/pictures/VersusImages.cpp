#include "ui/pictures/VersusImages.h"

#include "facts/ladder/Ladders.h"
#include "facts/ladder/MyClubVersusGroupTBL.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

Shared<Atlas> MyClub::Utility::GetMyClubAtlas() { return UIUtil::GetAtlas("MyClub"); }

void MyClub::Utility::SetLadderGradeIcon(const LadderInfo& ladder, const Ref<Image>& image) {
    if (auto icon = GetLadderGradeIcon(ladder); !icon.empty()) UIUtil::SetImage(image, GetMyClubAtlas(), icon);
}

void MyClub::Utility::SetLadderGradeIcon(int grade, const Ref<Image>& image) {
    auto group = MyClubVersusGroupTBL::GetData(grade);
    UIUtil::SetActive(image, bool(group));
    if (group) UIUtil::SetImage(image, GetMyClubAtlas(), group->icon);
}

void MyClub::Utility::SetLadderStatus(const Ref<Text>& text, int point, int rank, int originStrTID, int overStrTID,
                                      int originalFontSize, int overCaseFontSize, int maxDisplayRank) {
    bool isOver = rank > maxDisplayRank;
    int fontSize = isOver ? overCaseFontSize : originalFontSize;
    if (text && fontSize > 0) text->SetFontSize(float(fontSize));
    UIUtil::SetText(text, isOver ? overStrTID : originStrTID, point, std::min(rank, maxDisplayRank));
}
