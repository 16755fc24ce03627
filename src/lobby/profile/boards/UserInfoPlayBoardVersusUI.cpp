#include "lobby/profile/boards/UserInfoPlayBoardVersusUI.h"

#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(UserInfoPlayBoardVersusUI)

void UserInfoPlayBoardVersusUI::Apply(const MyClub::VersusInfo& ladder) {
    constexpr int points = 929116, rankText = 929118;
    bool isRanked = ladder.curRank.rank > 0;
    UIUtil::SetActive(activeGroup, isRanked);
    UIUtil::SetActive(txtDefault, !isRanked);
    if (!isRanked) return;
    MyClub::Utility::SetVersusGradeIcon(ladder, imgGrade);
    UIUtil::SetText(txtPoint, points, ladder.curRank.winPoint);
    UIUtil::SetText(txtRank, rankText, ladder.curRank.rank);
    recordUI->Apply(ladder.record.winCount, ladder.record.drawCount, ladder.record.loseCount);
}
