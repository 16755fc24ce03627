#include "protocol/friends/Invitations.h"

#include "cards/utility/TextUtility.h"
#include "facts/friends/FriendsManager.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "foundation/app/DataCenter.h"
#include "lobby/friends/box/FriendBoxUI.h"
#include "lobby/friends/invite/FriendInviteBoxUI.h"
#include "modes/quickmatch/room/QuickMatchRequestUI.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/TimerBoxUI.h"

namespace Net::GProtocol {
Result OnSend_R_QUICKMATCH_EXERCISE_INVITE(int matchQType, int playTypeSettingTID, int gameIndex, int modeType) {
    return Request(R_QUICKMATCH_EXERCISE_INVITE{uint8_t(matchQType), playTypeSettingTID, gameIndex, uint8_t(modeType)});
}
Result OnSend_R_QUICKMATCH_EXERCISE_INVITE_DENY() { return Request(R_QUICKMATCH_EXERCISE_INVITE_DENY()); }
Result OnSend_R_QUICKMATCH_EXERCISE_ANSWER(bool isAgree, int denyType, int matchQType, int playTypeSettingTID) {
    return Request(R_QUICKMATCH_EXERCISE_ANSWER{isAgree, uint8_t(matchQType), playTypeSettingTID, uint8_t(denyType)});
}

Result OnRecv_A_QUICKMATCH_EXERCISE_INVITE(PacketRead& packet) {
    A_QUICKMATCH_EXERCISE_INVITE answer;
    return Answer(packet, answer);
}
Result OnRecv_E_QUICKMATCH_EXERCISE_INVITE(PacketRead& packet, E_QUICKMATCH_EXERCISE_INVITE& invitation) {
    invitation = ReadFields<E_QUICKMATCH_EXERCISE_INVITE>(packet);
    return Result::OK();
}
Result OnRecv_A_QUICKMATCH_EXERCISE_INVITE_DENY(PacketRead& packet) {
    A_QUICKMATCH_EXERCISE_INVITE_DENY answer;
    return Answer(packet, answer);
}
Result OnRecv_E_QUICKMATCH_EXERCISE_INVITE_DENY(PacketRead& packet) {
    E_QUICKMATCH_EXERCISE_INVITE_DENY event;
    return Answer(packet, event, Waiting::Hidden);
}
Result OnRecv_A_QUICKMATCH_EXERCISE_ANSWER(PacketRead& packet) {
    A_QUICKMATCH_EXERCISE_ANSWER answer;
    return Answer(packet, answer);
}
Result OnRecv_E_QUICKMATCH_EXERCISE_ANSWER(PacketRead& packet, E_QUICKMATCH_EXERCISE_ANSWER& answer) {
    answer = ReadFields<E_QUICKMATCH_EXERCISE_ANSWER>(packet);
    return Result::OK();
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

namespace {
using enum QuickMatchCommonDefineData;
using Manage::Utility::GetString, Manage::Utility::GetStringFormat;

int Seconds(QuickMatchCommonDefineData time) { return QuickMatchCommonDefineTBL::GetData(time); }
QuickMatch::FriendInfo& FriendMatch() { return DataCenter::Inst::quickMatchMgr->friendInfo; }

void GiveAnswer(bool isAgree, int denyType) {
    FriendBoxUI::Close();
    OnSend_R_QUICKMATCH_EXERCISE_ANSWER(isAgree, denyType);
}

bool isAlarmInviting() {
    auto alarm = AlarmBoxUI::instance();
    return alarm && alarm->isInviting();
}

// Without an answer in time it is no.
void AskPlayer(const std::string& friendName) {
    if (!AlarmBoxUI::instance()) return GiveAnswer(false, 1);
    AlarmBoxUI::OnFriendVersus(friendName, [](AlarmBox::ButtonID answer) {
        const bool isAgree = answer == AlarmBox::ButtonID::Ok;
        if (isAgree) MainUI::ShutsUIs();  // they would lie over the room
        GiveAnswer(isAgree, isAgree);
    });
}

void AskForRematch(const std::string& name) {
    const auto popup = QuickMatchRequestUI::OpenToAnswer(name, [](QuickMatchRequestUI::AnswerID answer) {
        const bool isAgree = answer == QuickMatchRequestUI::AnswerID::Ok;
        QuickMatchRequestUI::Close();
        DataCenter::Inst::quickMatchMgr->matchInfo.isRematch = isAgree;
        GiveAnswer(isAgree, isAgree);
    });
    if (!popup) GiveAnswer(false, 1);
}

void WaitForFriend() {
    constexpr int waiting = 991067, withdraw = 991073;
    auto* invited = FriendsManager::Inst().friendList.Find(FriendMatch().inviteAccountID);
    TimerBoxUI::Open({.msgType = MsgType::Cancel,
                      .msg = GetStringFormat(waiting, invited ? invited->accountName() : ""),
                      .onMessage = [](MsgID) { Net::GProtocol::OnSend_R_QUICKMATCH_EXERCISE_INVITE_DENY(); },
                      .cancel = GetString(withdraw)},
                     Seconds(FRIENDLY_INVITE_DELAY_TIME), Seconds(FRIENDLY_INVITE_CANCLE_DELAY_TIME));
}

// There the popup that asked for another match shows the wait.
bool isAtMatchResult() {
    auto quickMatch = AppScene::scene<QuickMatchSceneX>();
    return quickMatch && quickMatch->isAt(QuickMatchSceneX::SubScene::MatchResult);
}

bool isAboutToPlay() {
    return AppScene::sceneType() == SceneType::QuickMatchSceneX && !isAtMatchResult() &&
           DataCenter::Inst::quickMatchMgr->matchInfo.isAblePlay();
}

// Both may have asked at once: then the other one's question stays.
bool isRematchAsked() { return QuickMatchRequestUI::GetState() != QuickMatchRequestUI::UIState::Answer; }
}  // namespace

Net::Result DataGlobalProtocol::OnSend_R_QUICKMATCH_EXERCISE_ANSWER(bool isAgree, int denyType) {
    auto& match = FriendMatch();
    match.isInviteAgree = isAgree;
    return Net::GProtocol::OnSend_R_QUICKMATCH_EXERCISE_ANSWER(isAgree, denyType, match.matchQType,
                                                               match.playTypeSettingTID);
}

Net::Result DataGlobalProtocol::OnSend_R_QUICKMATCH_EXERCISE_INVITE(int matchQType, int playTypeSettingTID,
                                                                    int gameIndex, int modeType) {
    constexpr int notNow = 991078;
    if (isAboutToPlay() || isAlarmInviting()) {
        MessageBoxUI::Open(MsgType::Ok, notNow);
        return Net::Result::Failed();
    }
    FriendMatch().inviteAccountID = gameIndex;
    return Net::GProtocol::OnSend_R_QUICKMATCH_EXERCISE_INVITE(matchQType, playTypeSettingTID, gameIndex, modeType);
}

void DataGlobalProtocol::InviteToFriendlyMatch(int accountID) {
    constexpr int againstFriend = 2, firstMatch = 0;
    if (auto rule = PlayTypeSettingTBL::GetData(PlayRuleType::Inning4))
        OnSend_R_QUICKMATCH_EXERCISE_INVITE(againstFriend, rule->TID, accountID, firstMatch);
}

RECEIVE(A_QUICKMATCH_EXERCISE_INVITE) {
    auto result = Net::GProtocol::OnRecv_A_QUICKMATCH_EXERCISE_INVITE(packet);
    if (result.isOK() && !isAtMatchResult()) WaitForFriend();
    if (result.isOK()) return result;
    if (isRematchAsked()) QuickMatchRequestUI::Close();
    FriendBoxUI::Close();
    return OrShowFailure(result);
}
RECEIVE(A_QUICKMATCH_EXERCISE_INVITE_DENY) {
    return OrShowFailure(Net::GProtocol::OnRecv_A_QUICKMATCH_EXERCISE_INVITE_DENY(packet));
}
RECEIVE(E_QUICKMATCH_EXERCISE_ANSWER) {
    constexpr int busy = 991082, declined = 920115;
    Net::E_QUICKMATCH_EXERCISE_ANSWER answer;
    auto result = Net::GProtocol::OnRecv_E_QUICKMATCH_EXERCISE_ANSWER(packet, answer);
    const bool isAgree = answer.isAgree == 1;
    TimerBoxUI::Close(true);
    // Both keep their teams, so the one who has asked is told as well.
    if (MainUI::IsActiveUI(UI::QuickMatchRequestUI)) DataCenter::Inst::quickMatchMgr->matchInfo.isRematch = isAgree;
    QuickMatchRequestUI::Close();
    if (isAgree) FriendInviteBoxUI::Close(FriendInviteBoxUI::InviteType::QuickMatch);
    FriendBoxUI::Close();
    if (!isAgree) MessageBoxUI::Open(MsgType::Ok, answer.denyType == 1 ? busy : declined);
    return result;
}

RECEIVE(E_QUICKMATCH_EXERCISE_INVITE) {
    constexpr int rematch = 1;
    Net::E_QUICKMATCH_EXERCISE_INVITE invitation;
    auto result = Net::GProtocol::OnRecv_E_QUICKMATCH_EXERCISE_INVITE(packet, invitation);
    DataCenter::Inst::quickMatchMgr->SetFriendDefault(invitation.matchQType, invitation.playTypeSettingTID);
    if (QuickMatch::Utility::IsCurrentSceneUnableInvite())
        GiveAnswer(false, 1);
    else if (invitation.modeType == rematch)
        AskForRematch(invitation.accountName);
    else
        AskPlayer(invitation.accountName);
    return result;
}
RECEIVE(A_QUICKMATCH_EXERCISE_ANSWER) {
    auto result = Net::GProtocol::OnRecv_A_QUICKMATCH_EXERCISE_ANSWER(packet);
    QuickMatchRequestUI::Close();
    FriendBoxUI::Close();
    if (!result.isOK()) return OrShowFailure(result);
    bool isDeclined = !FriendMatch().isInviteAgree;
    MessageBoxUI::Close(isDeclined);
    if (isDeclined) AlarmBoxUI::Close(true, false);
    return result;
}
// It was taken back.
RECEIVE(E_QUICKMATCH_EXERCISE_INVITE_DENY) {
    auto result = Net::GProtocol::OnRecv_E_QUICKMATCH_EXERCISE_INVITE_DENY(packet);
    if (result.isOK() && isAlarmInviting()) AlarmBoxUI::Close(true, true);
    if (result.isOK()) QuickMatchRequestUI::Close(), FriendBoxUI::Close();
    return OrShowFailure(result);
}
