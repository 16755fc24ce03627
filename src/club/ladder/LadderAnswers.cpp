// What the service says of the ladders, and what the player sees of it.
#include "cards/utility/TextUtility.h"
#include "club/ladder/lobby/MyClubVersusLobbyScene.h"
#include "club/ladder/lobby/MyClubVersusMatchMakingUI.h"
#include "club/ladder/records/MyClubVersusRecordBoxUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/ladder/LadderUtility.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "match/missions/PlayMissionPresenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/club/Ladders.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/LadderPackets.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "texts/Ladders.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;
using enum BehaviorFlagManager::BehaviorFlag;
using MyClub::LadderType;

namespace {
void CountAnswer(std::initializer_list<BehaviorFlagManager::BehaviorFlag> flags) {
    for (auto flag : flags) BehaviorFlagManager::Inst().AddConditionCount(flag);
}

std::shared_ptr<MyClubVersusLobbyScene> Lobby(LadderType type) {
    auto lobby = MyClubScene::Current<MyClubVersusLobbyScene>();
    return lobby && lobby->ladderType == type ? lobby : nullptr;
}

void OfferToPlayOn(LadderType type) {
    const std::string& ladder = AppString::GetString(MyClub::Utility::GetLadderTitle(type));
    auto playOn =
        type == LadderType::Action ? OnSend_R_VERSUS_ACTION_MATCH_CONTINUE : OnSend_R_VERSUS_HIGHLIGHT_MATCH_CONTINUE;
    MessageBoxUI::Ask(Manage::Utility::GetStringFormat(Texts::askToPlayOn, ladder), playOn,
                      Manage::Utility::GetStringFormat(Texts::nameOfLadder, ladder));
}

Net::Result OnInfo(const Net::Result& result, const LadderNews& news) {
    if (!result.isOK()) return OrShowFailure(result);
    // After the season's reward all is told anew.
    if (news.isSeasonUpdate)
        WaitingUI::Active(true);
    else if (news.isContinue)
        OfferToPlayOn(news.type);
    CountAnswer({ENTER_SCENE_MYCLUB_MAINMENU, ENTER_SCENE_VERSUS_LOBBY});
    return result;
}
}  // namespace

RECEIVE(A_VERSUS_ACTION_INFO) {
    LadderNews news;
    auto result = OnRecv_A_VERSUS_ACTION_INFO(packet, news);
    return OnInfo(result, news);
}
RECEIVE(A_VERSUS_HIGHLIGHT_INFO) {
    LadderNews news;
    auto result = OnRecv_A_VERSUS_HIGHLIGHT_INFO(packet, news);
    return OnInfo(result, news);
}

RECEIVE(E_VERSUS_SEASON_REWARD) {
    LadderType type{};
    auto result = OnRecv_E_VERSUS_SEASON_REWARD(packet, type);
    WaitingUI::Active(false);
    OnSend_R_VERSUS_LOBBY_INFO(type);
    return result;
}

// The search
RECEIVE(A_VERSUS_ACTION_Q_JOIN) {
    auto result = OnRecv_A_VERSUS_ACTION_Q_JOIN(packet);
    auto lobby = Lobby(LadderType::Action);
    if (lobby && result.isOK()) lobby->search.Start();
    if (!result.isOK()) MyClubVersusMatchMakingUI::Close();
    return OrShowFailure(result);
}
RECEIVE(A_VERSUS_ACTION_Q_EXTEND) { return OrShowFailure(OnRecv_A_VERSUS_ACTION_Q_EXTEND(packet)); }
RECEIVE(A_VERSUS_HIGHLIGHT_Q_EXTEND) { return OrShowFailure(OnRecv_A_VERSUS_HIGHLIGHT_Q_EXTEND(packet)); }

RECEIVE(A_VERSUS_Q_CANCEL) {
    LadderType type{};
    auto result = OnRecv_A_VERSUS_Q_CANCEL(packet, type);
    MyClubVersusMatchMakingUI::Close();
    if (!result.isOK()) return OrShowFailure(result);
    if (auto lobby = Lobby(type)) lobby->search.Stop();
    MessageBoxUI::Open(MsgType::Ok, Texts::searchStopped);
    return result;
}

// Records and ranks
RECEIVE(A_VERSUS_RECORD_MATCH_HISTORY) {
    LadderType type{};
    auto result = OnRecv_A_VERSUS_RECORD_MATCH_HISTORY(packet, type);
    if (!result.isOK()) return OrShowFailure(result);
    if (MyClubScene::Current() && !MyClubVersusRecordBoxUI::Shown())
        MyClubVersusRecordBoxUI::Open(DataCenter::Inst::myClubMgr->ladders.GetLadder(+type));
    return result;
}
RECEIVE(A_VERSUS_RECORD_TOTAL) { return OrShowFailure(OnRecv_A_VERSUS_RECORD_TOTAL(packet)); }
RECEIVE(A_VERSUS_RECORD_TEAM) { return OrShowFailure(OnRecv_A_VERSUS_RECORD_TEAM(packet)); }
RECEIVE(A_VERSUS_RECORD_PLAYER) { return OrShowFailure(OnRecv_A_VERSUS_RECORD_PLAYER(packet)); }

RECEIVE(A_VERSUS_USER_TOP_RANK) {
    auto result = Net::Answer(packet);
    if (result.isOK()) CountAnswer({ENTER_POPUP_VERSUS_RANK});
    return OrShowFailure(result);
}

// Without his neighbours the lobby opens all the same.
RECEIVE(A_VERSUS_USER_MY_RANK) {
    auto result = OnRecv_A_VERSUS_USER_MY_RANK(packet);
    CountAnswer({ENTER_POPUP_VERSUS_RANK, ENTER_SCENE_VERSUS_LOBBY});
    return OrShowFailure(result);
}

static Net::Result OnPlayerRank(const Net::Result& result) {
    if (result.isOK() && !MyClubVersusRecordBoxUI::Shown()) CountAnswer({ENTER_SCENE_VERSUS_LOBBY});
    return OrShowFailure(result);
}
RECEIVE(A_VERSUS_PLAYER_PITCHER_TOP_RANK) { return OnPlayerRank(Net::Answer(packet)); }
RECEIVE(A_VERSUS_PLAYER_BATTER_TOP_RANK) { return OnPlayerRank(Net::Answer(packet)); }

// A match that waited for too long is lost. His tally is asked for anew.
static void AskForTally(LadderType type) {
    if (auto lobby = Lobby(type))
        lobby->Refresh();
    else
        type == LadderType::Action ? OnSend_R_VERSUS_ACTION_INFO() : OnSend_R_VERSUS_HIGHLIGHT_INFO();
}
static Net::Result OnForfeiture(LadderType type, int title, int text) {
    MessageBoxUI::Open({.msgType = MsgType::Ok,
                        .msg = AppString::GetString(text),
                        .onMessage = [type](MsgID) { AskForTally(type); },
                        .title = AppString::GetString(title)});
    return Net::Result::OK();
}
RECEIVE(E_VERSUS_HIGHLIGHT_MATCH_FORFEITURE) {
    return OnForfeiture(LadderType::Highlight, Texts::highlightMatchLost, Texts::awayFromHighlightMatch);
}
RECEIVE(E_VERSUS_ACTION_MATCH_FORFEITURE) {
    PlayMissionPresenter::ResetMissions(Mission::Play::ContentsType::MyClubVersusAction);
    return OnForfeiture(LadderType::Action, Texts::actionMatchLost, Texts::awayFromActionMatch);
}
