#include "modes/quickmatch/scene/QuickMatchResultScene.h"

#include "foundation/app/DataCenter.h"
#include "lobby/shop/ShopEntry.h"
#include "lobby/topbar/MainTopUI.h"
#include "modes/quickmatch/QuickMatchCommonDefineTBL.h"
#include "modes/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/scene/QuickMatchResultSceneUI.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/friends/Invitations.h"
#include "protocol/quickmatch/QuickMatch.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageBoxUI.h"

static QuickMatch::MatchInfo& Played() { return DataCenter::QuickMatchManagerX::Get().matchInfo; }

void QuickMatchResultScene::Enter() {
    constexpr int sceneNo = 20040000;
    Shop::Utility::CheckTimeLimit(sceneNo);
    constexpr int againstComputer = 910229;  // the titles of the other modes follow
    MainTopUI::Active(againstComputer + +Played().playMode);
    MainTopUI::HideBackButton();
    rematchCount = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::REMATCHING_REQUEST_COUNT);
    subSceneUI =
        scene.sceneUI->ActiveSubSceneUI<QuickMatchResultSceneUI>(QuickMatchSceneUIX::UIType::MatchResult, false);
    subSceneUI->onPageEnd = [this] { scene.ChangeSubScene(SetUpOf(Played().playMode)); };
    subSceneUI->onClickRematch = [this] { OnClickRematch(); };
    if (Played().playMode == QuickMatch::Mode::vsCom) Report();
    Refresh();
}

// A result that can't be reported is shown all the same, without a reward.
void QuickMatchResultScene::Report() {
    if (!DataGlobalProtocol::OrShowFailure(Net::GProtocol::OnSend_R_QUICKMATCH_AI_MATCH_END()).isOK())
        Played().matchDataMgr->gameReward.Complete();
}

void QuickMatchResultScene::Refresh() {
    if (!Played().matchDataMgr->gameReward.isValid) return WaitingUI::Active(true);
    WaitingUI::Break();
    subSceneUI->SetActive(true);
    subSceneUI->Apply(Played().playMode, rematchCount, Played().matchDataMgr);
}

void QuickMatchResultScene::OnClickRematch() {
    constexpr int rightAway = 1;
    QuickMatch::MatchInfo& match = Played();
    if (match.playMode == QuickMatch::Mode::vsCom) {
        match.SetStadium(match.matchDataMgr->setInfo.stadiumTID);
        match.isRematch = true;
        return scene.ChangeSubScene(Type::vsCom);
    }
    // Friends play four innings.
    auto rule = PlayTypeSettingTBL::GetData(match.playMode == QuickMatch::Mode::vsFriend ? PlayRuleType::Inning4
                                                                                         : match.playRuleType);
    if (rule && DataGlobalProtocol::OnSend_R_QUICKMATCH_EXERCISE_INVITE(+match.playMode, rule->TID,
                                                                        match.opTeam.accountID, rightAway)
                    .isOK())
        subSceneUI->Refresh(match.playMode, --rematchCount);
}

void QuickMatchResultScene::Exit() {
    subSceneUI = {};
    if (auto& mode = DataCenter::Inst::quickMatchMgr) mode->matchInfo.matchDataMgr->gameReward.Clear();
}

bool QuickMatchResultScene::Back() {
    constexpr int useTheButtons = 920080;
    MessageBoxUI::Open(MsgType::Ok, useTheButtons);
    return true;
}
