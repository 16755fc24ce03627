/*
 * Puts the action and highlight ladders of the dashboard's account into two items of the same
 * form. One lambda fills both, so they differ only in ladder and glow colour.
 */
#include "lobby/profile/records/UserMyClubSimpleRecordUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/ladder/LadderUtility.h"
#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/profile/records/UserSimpleRecordMultiItemUI.h"
#include "runtime/object/Reflect.h"
#include "texts/Profile.h"

COMPONENT(UserMyClubSimpleRecordUI)

void UserMyClubSimpleRecordUI::Apply() {
    auto& board = *DataCenter::Inst::dashboardMgr;
    using namespace Manage::Utility;
    constexpr int actionGlow = 13, highlightGlow = 22;  // colours
    auto show = [&](UserSimpleRecordMultiItemUI& item, const MyClub::LadderInfo& ladder, int glow) {
        item.Apply(MyClub::Utility::GetLadderGradeName(ladder),
                   GetStringFormat(Texts::placeInLeague, ladder.curRank.rank),
                   GetString(board.account.isMine() ? Texts::winToGetIntoDivision : Texts::hisNoMatchThisSeason),
                   MyClub::Utility::GetLadderGradeIcon(ladder), glow);
        // The rank text above is filled in even for a rank of 0, so this call is needed to switch
        // the item to its inactive text.
        item.SetState(ladder.curRank.rank > 0);
    };
    show(*action, board.ladders.action, actionGlow);
    show(*highlight, board.ladders.highlight, highlightGlow);
}
