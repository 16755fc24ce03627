#include "modes/quickmatch/scene/QuickMatchResultScene.h"

#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "modes/quickmatch/room/Invitations.h"
#include "modes/quickmatch/room/QuickMatchRequestUI.h"
#include "modes/quickmatch/scene/QuickMatchResultSceneUI.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/friends/Invitations.h"
#include "protocol/packets/MatchStepPackets.h"
#include "runtime/object/Bind.h"
#include "texts/MatchOpening.h"
#include "texts/QuickMatch.h"
#include "ui/WaitingUI.h"
#include "ui/app/ShopEntry.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

static QuickMatch::MatchInfo& Played() { return DataCenter::QuickMatchManagerX::Get().matchInfo; }

SUB_SCENE(MatchResult, QuickMatchResultScene)

void QuickMatchResultScene::Enter() {
    constexpr int sceneNo = 20040000;
    Shop::Utility::CheckTimeLimit(sceneNo);
    constexpr int againstComputer = Texts::againstTheComputerIntro;  // the titles of the other modes follow
    MainTopUI::Active(againstComputer + +Played().playMode);
    MainTopUI::HideBackButton();
    rematchCount = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::REMATCHING_REQUEST_COUNT);
    subSceneUI =
        scene.sceneUI->ActiveSubSceneUI<QuickMatchResultSceneUI>(QuickMatchSceneUIX::UIType::MatchResult, false);
    subSceneUI->onPageEnd = [this] {
        Played().isRematch = false;
        scene.ChangeSubScene(SetUpOf(Played().playMode));
    };
    subSceneUI->onClickRematch = [this] { OnClickRematch(); };
    if (Played().playMode != QuickMatch::Mode::vsCom) LeaveMatch();
    Refresh();
}

// The match server has kept the score: it answers with the result, and the service pays.
void QuickMatchResultScene::LeaveMatch() { Net::Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Exit}); }

void QuickMatchResultScene::Refresh() {
    if (!Played().matchDataMgr->gameReward.isValid) return WaitingUI::Active(true);
    WaitingUI::Break();
    subSceneUI->SetActive(true);
    const QuickMatch::Team& opponent = Played().opTeam;
    const bool isPerson = Played().playMode != QuickMatch::Mode::vsCom;
    subSceneUI->ShowOpponent(isPerson ? opponent.accountID : 0, opponent.accountName);
    subSceneUI->Apply(Played().playMode, rematchCount, Played().matchDataMgr);
    DataGlobalProtocol::OrShowFailure(std::exchange(Played().matchDataMgr->gameReward.answer, {}));
}

void QuickMatchResultScene::OnClickRematch() {
    QuickMatch::MatchInfo& match = Played();
    if (match.playMode != QuickMatch::Mode::vsCom) return AskOpponent();
    match.SetStadium(match.matchDataMgr->setInfo.stadiumTID);
    match.isRematch = true;
    scene.ChangeSubScene(Type::vsCom);
}

void QuickMatchResultScene::AskOpponent() {
    auto popup = QuickMatchRequestUI::OpenToRequest([](QuickMatchRequestUI::AnswerID answer) {
        using enum QuickMatchRequestUI::AnswerID;
        if (answer == Ok) InviteOpponent();
        if (answer != Cancel) return;
        if (QuickMatchRequestUI::GetState() == QuickMatchRequestUI::UIState::Request)
            Net::GProtocol::OnSend_R_QUICKMATCH_EXERCISE_INVITE_DENY();
        QuickMatchRequestUI::Close();
    });
    if (!popup) return;
    popup->onRequestRematch = Bind(&scene, [this] {
        if (subSceneUI) subSceneUI->Refresh(Played().playMode, --rematchCount);
    });
}

// Friends play four innings.
void QuickMatchResultScene::InviteOpponent() {
    constexpr int rightAway = 1;
    const QuickMatch::MatchInfo& match = Played();
    const bool isFriend = match.playMode == QuickMatch::Mode::vsFriend;
    if (auto rule = PlayTypeSettingTBL::GetData(isFriend ? PlayRuleType::Inning4 : match.playRuleType))
        QuickMatch::Invite(+match.playMode, rule->TID, match.opTeam.accountID, rightAway);
}

void QuickMatchResultScene::Exit() {
    subSceneUI = {};
    if (auto& mode = DataCenter::Inst::quickMatchMgr) mode->matchInfo.matchDataMgr->gameReward.Clear();
}

bool QuickMatchResultScene::Back() {
    MessageBoxUI::Open(MsgType::Ok, Texts::useButtonsAtFoot);
    return true;
}
