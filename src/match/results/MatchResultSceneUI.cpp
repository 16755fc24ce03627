#include "match/results/MatchResultSceneUI.h"

#include "account/LevelUtility.h"
#include "account/UserInfo.h"
#include "cards/records/TeamRecord.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/match/DataManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/resources/UIResc.h"
#include "foundation/settings/GameSetting.h"
#include "match/results/MatchOutcome.h"
#include "match/results/boxes/MatchExpBoxUI.h"
#include "match/results/boxes/MatchResultAccountExpBoxUI.h"
#include "match/results/boxes/MatchRewardUI.h"
#include "match/results/earned/MatchResultAdUI.h"
#include "match/results/earned/MatchResultExpModeUI.h"
#include "match/results/earned/MatchResultExpUI.h"
#include "match/results/score/MatchResultUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/reward/RewardEffectBoxUI.h"

COMPONENT(MatchResultSceneUI)

void MatchResultSceneUI::OnCreated() { Follow(this, &MatchResultSceneUI::SettingAd, AdvertisingManager::changed); }

void MatchResultSceneUI::Init() {
    if (!isValid()) NewBases(+UIs::Max);
    uiMatchResult = Active<MatchResultUI>(+UIs::MatchResult, UIResc(MatchResultUI::RESC_TID), go_UIRoot, false);
    uiExpPage = Active<MatchResultExpUI>(+UIs::ExpPage, UIResc(MatchResultExpUI::RESC_TID), go_UIRoot, false);
    uiExpMode = Active<MatchResultExpModeUI>(+UIs::ExpMode, UIResc(MatchResultExpModeUI::RESC_TID), go_UIRoot, false);
    for (auto& panel : {uiExpPage->ui_ExpPage, uiExpMode->ui_ExpPage})
        panel->onOpenAccountExpBox = Bind(this, &MatchResultSceneUI::OnOpenAccountExpBox);
    uiExpMode->onOpenPlayerExpBox = Bind(this, &MatchResultSceneUI::OnOpenPlayerExpBox);
    uiExpMode->onOpenVersusDetailBox = Bind(this, &MatchResultSceneUI::OnOpenVersusDetailBox);

    UIUtil::SetActive(button_Prev, false);
    UIUtil::SetActive(button_Next, false);
    UIUtil::SetActive(ui_Ad, false);
    SetActiveAll(false);
}

void MatchResultSceneUI::Clear() {
    RemoveAll();
    UIManager::Clear();
    mMatchMgr = nullptr;
}

bool MatchResultSceneUI::Shuts() { return currPage == Page::ResultView && uiMatchResult && uiMatchResult->Shuts(); }

void MatchResultSceneUI::Apply(const Shared<Match::DataManager>& matchMgr) {
    mMatchMgr = matchMgr;
    if (!matchMgr) {
        MessageBoxUI::Open({.msg = AppString::GetString(Texts::resultCannotBeShown),
                            .onMessage = Bind(this, &MatchResultSceneUI::OnNothingToShow),
                            .title = AppString::GetString(Texts::warning)});
        return;
    }
    ShowGainedExp();
    Refresh(Page::ResultView);
}

void MatchResultSceneUI::Refresh(Page page) {
    currPage = page;
    SetActiveAll(false);
    if (page == Page::ResultView)
        ActiveResult();
    else
        ActiveExp();
    SettingAd();
    RefreshButton();
    onPageShown();
}

void MatchResultSceneUI::ActiveResult() {
    uiMatchResult->SetActive(true);
    const bool alwaysHasWinner = mMatchMgr->gameMode == Match::GameMode::Championship;
    alwaysHasWinner ? uiMatchResult->SetResultChamp(*mMatchMgr) : uiMatchResult->SetResult(*mMatchMgr);
}

void MatchResultSceneUI::ActiveExp() {
    if (MatchResultExpModeUI::HasModePage(*mMatchMgr)) {
        uiExpMode->SetActive(true);
        uiExpMode->Apply(*mMatchMgr);
    } else {
        uiExpPage->SetActive(true);
        uiExpPage->Apply(*mMatchMgr);
    }
}

// An all-star game earns nothing, so it has no second page.
bool MatchResultSceneUI::isEndPage() const {
    return currPage == Page::ExpView || (mMatchMgr && mMatchMgr->setInfo.isAllStar);
}

void MatchResultSceneUI::RefreshButton() {
    UIUtil::SetActive(button_Prev, currPage == Page::ExpView);
    UIUtil::SetActive(button_Next, true);
    UIUtil::SetText(text_Next, isEndPage() ? Texts::lastPageDone : Texts::nextPage);
}

void MatchResultSceneUI::SettingAd() {
    bool isRanked = mMatchMgr && mMatchMgr->gameSubMode == Match::GameSubMode::MyClub_Ladder &&
                    !mMatchMgr->gameContents.isMyClubPreMatch;
    UIUtil::SetActive(ui_Ad,
                      isRanked && !mMatchMgr->gameReward.hasFilmPaid && isEndPage() && MatchResultAdUI::HasOffer());
}

// After a run of games it comes at its end.
void MatchResultSceneUI::ShowGainedExp() {
    using enum Match::GameReward::Type;
    const int64_t gained = mMatchMgr->gameReward.GetReward(EXP_Add), before = mMatchMgr->gameReward.GetReward(EXP_Prev);
    if (gained <= 0 || GameSetting::IsAutoPlaying) return;
    RewardEffectBoxUI::SetInfo steps;
    steps.SetExp(Texts::youGainedExperience, gained, before, Manage::Utility::GetCurrLevel(before),
                 UserInfo::Inst().account.accountLevel());
    RewardEffectBoxUI::Open(steps);
}

void MatchResultSceneUI::OnClickNext() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (isEndPage()) return onPageEnd();
    Refresh(Page::ExpView);
}

void MatchResultSceneUI::OnClickPrev() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (currPage == Page::ExpView) Refresh(Page::ResultView);
}

void MatchResultSceneUI::OnOpenAccountExpBox() { MatchResultAccountExpBoxUI::Open(mMatchMgr->gameReward); }
void MatchResultSceneUI::OnOpenPlayerExpBox() { MatchExpBoxUI::Open(mMatchMgr->gameReward); }

void MatchResultSceneUI::OnOpenVersusDetailBox() {
    if (mMatchMgr->gameSubMode != Match::GameSubMode::MyClub_Ladder) return;
    auto box = MatchRewardUI::Open();
    if (!box) return;
    auto& result = mMatchMgr->gameResult;
    auto& ladder = DataCenter::Inst::myClubMgr->ladders.GetLadder(+Match::LadderOf(*mMatchMgr));
    box->SetTeam(result.awayTeamRecord->teamTID, result.homeTeamRecord->teamTID);
    box->SetScore(Match::UserResult(result), result.awayScore(), result.homeScore());
    box->SetMatchReward(mMatchMgr->gameReward, ladder.type, ladder.curRank.winPoint, ladder.curRank.rank);
}
