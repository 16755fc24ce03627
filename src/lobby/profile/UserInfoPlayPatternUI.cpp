#include "lobby/profile/UserInfoPlayPatternUI.h"

#include <numeric>

#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardManager.h"
#include "lobby/profile/UserInfoPlayPatternHotColdZoneUI.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoPlayPatternUI)

void UserInfoPlayPatternUI::ApplyDropdown() {
    UIUtil::SetActive(dd_SubMode, !isClub);
    if (!dd_SubMode->Options().empty()) return;
    std::vector<std::string> opponents;
    for (int name : {920082, 920084, 920086}) opponents.push_back(AppString::GetString(name));
    dd_SubMode->SetOptions(opponents);
}

// The answer for quick matches brings that for the club after it.
void UserInfoPlayPatternUI::Apply() {
    constexpr int foundOne = 929160, hasNone = 929162;
    constexpr int leftPitchers = 920167, rightPitchers = 920168, leftBatters = 920169, rightBatters = 920170;
    auto& board = *DataCenter::Inst::dashboardMgr;
    if (!std::exchange(isValid, true)) Net::GProtocol::OnSend_R_ACCOUNT_PLAYPATTERN_QUICKMATCH(board.account.accountID);
    bool hasData = !isClub || board.account.isMyClubCreate;
    ApplyDropdown();
    UIUtil::SetActive(goBoardGroup, hasData);
    UIUtil::SetActive(text_Empty, !hasData);
    UIUtil::SetText(text_Empty, board.account.isMine() ? foundOne : hasNone);
    UIUtil::SetText(txtLeft, isPitcher ? leftBatters : leftPitchers);
    UIUtil::SetText(txtRight, isPitcher ? rightBatters : rightPitchers);
    auto& record = isClub ? board.myClubRecord : board.quickMatchRecord[size_t(selectSubMode)];
    ApplyDirectionHitBall(record);
    ApplyHotColdRatio(record);
}

void UserInfoPlayPatternUI::ApplyDirectionHitBall(const User::Record& record) {
    auto& counts = record.playPattern.directionHitBall[isPitcher];
    int all = std::accumulate(counts.begin(), counts.end(), 0);
    for (size_t i = 0; i < counts.size(); ++i)
        UIUtil::SetText(txtDirectionHitBall[i], Manage::Utility::GetPercentString(counts[i], all, 0));
}

void UserInfoPlayPatternUI::ApplyHotColdRatio(const User::Record& record) {
    using Zone = UserInfoPlayPatternHotColdZoneUI;
    hotColdZone_Total->Apply(Zone::GetHotColdRatio(record.playPattern, isPitcher));
    hotColdZone_Left->Apply(Zone::GetHotColdRatio(record.playPattern, isPitcher, true));
    hotColdZone_Right->Apply(Zone::GetHotColdRatio(record.playPattern, isPitcher, false));
}

void UserInfoPlayPatternUI::SelectMode(bool club) {
    isClub = club;
    Apply();
}
void UserInfoPlayPatternUI::SelectPlayer(bool pitcher) {
    isPitcher = pitcher;
    Apply();
}

void UserInfoPlayPatternUI::OnSelectQuickMatch(bool isOn) {
    if (isOn) SelectMode(false);
}
void UserInfoPlayPatternUI::OnSelectMyClub(bool isOn) {
    if (isOn) SelectMode(true);
}
void UserInfoPlayPatternUI::OnSelectBatter(bool isOn) {
    if (isOn) SelectPlayer(false);
}
void UserInfoPlayPatternUI::OnSelectPitcher(bool isOn) {
    if (isOn) SelectPlayer(true);
}
void UserInfoPlayPatternUI::OnSelectSubMode(int opponent) {
    selectSubMode = opponent;
    Apply();
}
