/*
 * Fills the ranked and the unranked content of a badge in one pass, then leaves it to the two
 * groups which of them is seen. The account comes from the dashboard, the ladder from the caller.
 */
#include "lobby/profile/records/UserInfoBoxRecordUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/profile/records/UnrankedTexts.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(UserInfoBoxRecordUI)

void UserInfoBoxRecordUI::Apply(const MyClub::LadderInfo& ladder) {
    auto& account = DataCenter::Inst::dashboardMgr->account;
    // A rank of 0 counts as none, and without a club even a positive rank isn't shown.
    bool isValid = account.isMyClubCreate && ladder.curRank.rank > 0;
    UIUtil::SetActive(goValidGroup, isValid);
    UIUtil::SetActive(goInValidGroup, !isValid);
    UIUtil::SetText(text_Default, unrankedInAction.For(account));
    UIUtil::SetText(text_Rank, Texts::placeInRecord, ladder.curRank.rank);
    MyClub::Utility::SetLadderGradeIcon(ladder, image_Icon);
}
