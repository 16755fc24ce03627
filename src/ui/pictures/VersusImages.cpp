#include "ui/pictures/VersusImages.h"

#include "facts/ladder/Ladders.h"
#include "facts/ladder/MyClubVersusGroupTBL.h"
#include "runtime/ui/Image.h"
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

void MyClub::Utility::SetLadderStatus(const LadderInfo& ladder, const Ref<Text>& text, int stringID,
                                      int farDownStringID) {
    constexpr int lastShown = 999;
    const int rank = ladder.curRank.rank;
    UIUtil::SetText(text, rank > lastShown ? farDownStringID : stringID, ladder.curRank.winPoint,
                    std::min(rank, lastShown));
}
