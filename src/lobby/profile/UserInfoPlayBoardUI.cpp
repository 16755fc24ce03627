#include "lobby/profile/UserInfoPlayBoardUI.h"

#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardManager.h"
#include "lobby/profile/UserInfoPlayBoardRecordUI.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoPlayBoardUI)
COMPONENT(UserInfoPlayBoardQuickMatchUI)
COMPONENT(UserInfoPlayBoardMyClubUI)

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace {
const DashBoardManager& Board() { return *DataCenter::Inst::dashboardMgr; }

std::string RankText(int rank) {
    constexpr int ranked = 929118, none = 929147;
    return rank > 0 ? GetStringFormat(ranked, rank) : GetString(none);
}

void ApplyLadder(UserInfoPlayBoardRecordUI& row, const MyClub::VersusInfo& ladder) {
    auto& record = ladder.record;
    row.Apply(record.winCount, record.drawCount, record.loseCount, RankText(ladder.curRank.rank));
}
}  // namespace

// The answer for the club brings that for quick matches after it.
void UserInfoPlayBoardUI::Apply() {
    if (!std::exchange(isValid, true)) Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_MYCLUB(Board().account.accountID);
    modes->SelectTab(modes->currPage);
}

void UserInfoPlayBoardQuickMatchUI::Apply() {
    for (size_t i = 0; i < records.size(); ++i) {
        auto& tally = Board().quickMatchWLD[i];
        bool hasPlayed = tally.win + tally.draw + tally.lose > 0;
        records[i]->Apply(tally.win, tally.draw, tally.lose, hasPlayed ? "" : RankText(0));
    }
}

void UserInfoPlayBoardMyClubUI::Apply() {
    constexpr int foundOne = 929145, hasNone = 929162, overall = 929261;
    auto& account = Board().account;
    bool hasClub = Board().myClubTeamTID != 0;
    UIUtil::SetActive(goMyClubInfo, hasClub);
    UIUtil::SetActive(txtEmptyClub, !hasClub);
    UIUtil::SetText(txtEmptyClub, account.isMine() ? foundOne : hasNone);
    if (!hasClub) return;
    UIUtil::SetText(txtTeamOverall, overall, account.myClubOverall);
    ApplyLadder(*actionUI, Board().versus.action);
    ApplyLadder(*highlightUI, Board().versus.highlight);
    ApplySeason();
}

void UserInfoPlayBoardMyClubUI::ApplySeason() {
    constexpr int roundAndRank = 929071;
    auto& season = Board().season;
    bool hasPlayed = season.win + season.draw + season.lose > 0;
    seasonUI->Apply(season.win, season.draw, season.lose,
                    hasPlayed ? GetStringFormat(roundAndRank, season.roundNumber, RankText(season.rank)) : RankText(0));
}
