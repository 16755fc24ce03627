#include "lobby/profile/boards/UserInfoPlayBoardVersusUI.h"

#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(UserInfoPlayBoardVersusUI)

void UserInfoPlayBoardVersusUI::Apply(const MyClub::LadderInfo& ladder) {
    bool isRanked = ladder.curRank.rank > 0;
    UIUtil::SetActive(activeGroup, isRanked);
    UIUtil::SetActive(txtDefault, !isRanked);
    if (!isRanked) return;
    MyClub::Utility::SetLadderGradeIcon(ladder, imgGrade);
    UIUtil::SetText(txtPoint, Texts::pointsOnLadder, ladder.curRank.winPoint);
    UIUtil::SetText(txtRank, Texts::placeInLeague, ladder.curRank.rank);
    recordUI->Apply(ladder.record.winCount, ladder.record.drawCount, ladder.record.loseCount);
}
