/*
 * Shows where an account's balls go and its hot and cold zones, by mode, role and kind of record.
 * The controls lead to Redraw, which calls Show at once where there are no mode tabs, and
 * otherwise goes through Apply, which asks the service for a mode before showing it. Show reads
 * its figures from the shared dashboard manager each time. selectMode doubles as a mute: while it
 * is None, the handlers of the controls return without doing anything.
 */
#include "lobby/profile/UserInfoPlayPatternUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/profile/UserInfoPlayPatternHotColdZoneUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoPlayPatternUI)

using Match::GameMode;

void UserInfoPlayPatternUI::Init() {
    using Manage::Utility::GetString;
    dd_SubMode->SetOptions(std::vector{GetString(Texts::againstComputer), GetString(Texts::againstAnybody),
                                       GetString(Texts::againstFriends)});
    dd_SubMode->onChange.Add(Bind(this, [this](int) { Redraw(); }));
    // Only a toggle that comes on acts, so the one that goes off in the same switch adds no second
    // redraw. The index is captured by value because i is gone by the time a handler runs.
    auto whenOn = [this](const std::vector<Ref<Toggle>>& toggles, auto choose) {
        for (int i = 0; auto& toggle : toggles)
            toggle->onChange.Add(Bind(this, [choose, index = i++](bool isOn) {
                if (isOn) choose(index);
            }));
    };
    // The tabs must follow the order of GameMode from QuickMatch on: tab 0 gives QuickMatch, tab 1
    // the value after it.
    whenOn(tgModeTab, [this](int tab) { OnSelectMode(GameMode(+GameMode::QuickMatch + tab)); });
    whenOn(tg_PlayerType, [this](int) { Redraw(); });
    whenOn(tg_PatternType, [this](int) { Redraw(); });
    Clear();
}

void UserInfoPlayPatternUI::Clear() {
    // The next Apply in either mode will send its request again, as it must when the page turns to
    // another account.
    isValid_QuickMatch = isValid_MyClub = false;
    ResetChoices();
}

// In the profile it always begins with quick matches.
void UserInfoPlayPatternUI::SetActive(bool value) {
    PageUnit::SetActive(value);
    if (!value || tgModeTab.empty()) return;
    ResetChoices();
    // selectMode is still None here, so switching the tab neither plays the sound nor sends a
    // request. The mode is set only afterwards.
    tgModeTab.front()->SetOn(true);
    selectMode = GameMode::QuickMatch;
}

// Without a mode the controls redraw nothing.
void UserInfoPlayPatternUI::ResetChoices() {
    // This must come first, since the setters below can fire the handlers bound in Init.
    selectMode = GameMode::None;
    if (!dd_SubMode) return;  // the scene is going
    dd_SubMode->SetValue(0);
    tg_PlayerType[+PlayerType::Pitcher]->SetOn(true);
    tg_PatternType[+RecordType::Ground]->SetOn(true);
}

void UserInfoPlayPatternUI::OnSelectMode(GameMode mode) {
    if (selectMode == GameMode::None) return;
    // Muted while the dropdown goes back to its first entry. Otherwise that change would redraw
    // once with the mode that is being left.
    selectMode = GameMode::None;
    dd_SubMode->SetValue(0);
    selectMode = mode;
    Redraw();
}

void UserInfoPlayPatternUI::Redraw() {
    if (selectMode == GameMode::None) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    tgModeTab.empty() ? Show() : Apply();
}

void UserInfoPlayPatternUI::Apply() {
    if (!AskOnce()) return Show();
    UIUtil::SetActive(goBoardGroup, false);
    UIUtil::SetActive(goEmptyGroup, false);
}

// True when the answer has yet to come.
bool UserInfoPlayPatternUI::AskOnce() {
    const int accountID = DataCenter::Inst::dashboardMgr->account.accountID;
    if (selectMode == GameMode::QuickMatch && !isValid_QuickMatch) {
        // Set together with the request, so later calls in this mode go straight to Show until
        // Clear resets it.
        isValid_QuickMatch = true;
        Net::GProtocol::OnSend_R_ACCOUNT_PLAYPATTERN_QUICKMATCH(accountID);
        return true;
    }
    if (selectMode == GameMode::MyClub && !isValid_MyClub) {
        isValid_MyClub = true;
        Net::GProtocol::OnSend_R_ACCOUNT_PLAYPATTERN_MYCLUB(accountID);
        return true;
    }
    return false;
}

void UserInfoPlayPatternUI::Apply(GameMode mode) {
    selectMode = mode;
    Show();
}

void UserInfoPlayPatternUI::Show() {
    auto& board = *DataCenter::Inst::dashboardMgr;
    bool isMine = board.account.isMine();
    // At most one of these two is true, as each belongs to another mode. Either one puts the empty
    // text in place of the board.
    bool lacksClub = selectMode == GameMode::MyClub && !board.account.isMyClubCreate;
    bool lacksTeam = selectMode == GameMode::League && !board.account.isLeagueCreate;
    if (lacksClub) UIUtil::SetText(text_Empty, isMine ? Texts::habitsNeedYourClub : Texts::playerHasNoClub);
    if (lacksTeam) UIUtil::SetText(text_Empty, isMine ? Texts::noHabitsInLeague : Texts::playerHasNoHabits);
    UIUtil::SetActive(goEmptyGroup, lacksClub || lacksTeam);
    UIUtil::SetActive(goBoardGroup, !lacksClub && !lacksTeam);
    UIUtil::SetActive(dd_SubMode, selectMode == GameMode::QuickMatch);
    ApplyRecordType();
    // The dropdown's value is the index of the quick match record, so the records must stand in
    // the order of the options set in Init.
    auto& record =
        selectMode == GameMode::MyClub ? board.myClubRecord : board.quickMatchRecord[size_t(dd_SubMode->Value())];
    ApplyDirectionHitBall(record.playPattern);
    ApplyHotColdRatio(record.playPattern);
}

void UserInfoPlayPatternUI::ApplyRecordType() {
    bool isGround = tg_PatternType[+RecordType::Ground]->isOn();
    UIUtil::SetText(txtRecordTypeTitle, isGround ? Texts::whereBallsGo : Texts::hotAndColdZones);
    UIUtil::SetActive(goRecordGround, isGround);
    UIUtil::SetActive(goRecordHotColdZone, !isGround);
}

// Each third of the field is as bright as its share.
void UserInfoPlayPatternUI::ApplyDirectionHitBall(const UserPlayPattern& pattern) {
    // The bool serves as an index: false takes entry 0 for the batter, true takes entry 1 for the
    // pitcher.
    auto& balls = pattern.directionHitBall[isPitcherSelect()];
    for (size_t i = 0; float share : {balls.Left(), balls.Center(), balls.Right()}) {
        // A share runs from 0 to 1 and is used as the alpha unchanged: 0.25 reads "25.00%" and
        // draws its third at an alpha of 0.25.
        UIUtil::SetText(txtDirectionHitBall[i], "{0:0.00}%", share * 100);
        auto& third = imgDirectionHitBall[i++];
        third->SetColor(third->GetColor().WithAlpha(share));
    }
}

void UserInfoPlayPatternUI::ApplyHotColdRatio(const UserPlayPattern& pattern) {
    bool isPitcher = isPitcherSelect();
    UIUtil::SetText(txtLeft, isPitcher ? Texts::againstLeftHandedBatters : Texts::againstLeftHandedPitchers);
    UIUtil::SetText(txtRight, isPitcher ? Texts::againstRightHandedBatters : Texts::againstRightHandedPitchers);
    // Without a second argument the ratio isn't split by hand; true takes the left-handed
    // opponents and false the right-handed ones.
    hotColdZone_Total->Apply(pattern.GetHotColdRatio(isPitcher));
    hotColdZone_Left->Apply(pattern.GetHotColdRatio(isPitcher, true));
    hotColdZone_Right->Apply(pattern.GetHotColdRatio(isPitcher, false));
}

bool UserInfoPlayPatternUI::isPitcherSelect() const { return tg_PlayerType[+PlayerType::Pitcher]->isOn(); }
