#include "modes/quickmatch/room/Invitations.h"

#include "cards/utility/TextUtility.h"
#include "facts/friends/FriendsManager.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "foundation/app/DataCenter.h"
#include "modes/quickmatch/room/QuickMatchRequestUI.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/friends/Invitations.h"
#include "protocol/packets/MatchPackets.h"
#include "texts/ChampionshipRooms.h"
#include "texts/Friends.h"
#include "texts/MatchResults.h"
#include "texts/MatchScene.h"
#include "texts/Practice.h"
#include "texts/QuickMatch.h"
#include "texts/UIString.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppMove.h"
#include "ui/app/AppScene.h"
#include "ui/app/Moment.h"
#include "ui/boxes/TimerBoxUI.h"

OTHER_POPUPS(QuickMatchRequestUI, QuickMatchFriendInviteBoxUI)

using DataGlobalProtocol::OrShowFailure;

namespace {
using enum QuickMatchCommonDefineData;
using Manage::Utility::GetString, Manage::Utility::GetStringFormat;

int Seconds(QuickMatchCommonDefineData time) { return QuickMatchCommonDefineTBL::GetData(time); }
QuickMatch::FriendInfo& FriendMatch() { return DataCenter::Inst::quickMatchMgr->friendInfo; }

void GiveAnswer(bool isAgree, int denyType) {
    DataGlobalProtocol::OnSend_R_QUICKMATCH_EXERCISE_ANSWER(isAgree, denyType);
}

bool isAlarmInviting() {
    auto alarm = AlarmBoxUI::instance();
    return alarm && alarm->isInviting();
}

// Without an answer in time it is no.
void AskPlayer(const std::string& friendName) {
    if (!AlarmBoxUI::instance()) return GiveAnswer(false, 1);
    AlarmBoxUI::OnFriendlyMatch(friendName, [](AlarmBox::ButtonID answer) {
        const bool isAgree = answer == AlarmBox::ButtonID::Ok;
        GiveAnswer(isAgree, isAgree);
    });
}

void AskForRematch(const std::string& name) {
    const auto popup = QuickMatchRequestUI::OpenToAnswer(name, [](QuickMatchRequestUI::AnswerID answer) {
        const bool isAgree = answer == QuickMatchRequestUI::AnswerID::Ok;
        QuickMatchRequestUI::Close();
        if (isAgree) AppMove::MakeWay();
        DataCenter::Inst::quickMatchMgr->matchInfo.isRematch = isAgree;
        GiveAnswer(isAgree, isAgree);
    });
    if (!popup) GiveAnswer(false, 1);
}

// Over the question whether he goes back: it is there again unless he agrees.
void AskToGiveUp() {
    auto giveUp = [] {
        if (!FriendMatch().isWayBackOpen) return;  // his friend was first
        MessageBoxUI::Close(true);
        Net::Send(Net::N_ACCOUNT_INGAME_QUIT());
    };
    MessageBoxUI::Ask(Texts::askToLeaveAndLose, giveUp, Texts::leaveMatch);
}

// Who closes the question goes later: the lobby asks him again. If the match ends meanwhile, he hears what became of
// it.
void OfferWayBack(const std::string& opponent) {
    const std::string question = GetStringFormat(Texts::askToPlayOnAgainst, opponent);
    MessageBoxUI::Open({.msgType = MsgType::OkAction,
                        .msg = question,
                        .onMessage =
                            [opponent](MsgID answer) {
                                if (answer == MsgID::Ok) GiveAnswer(true, 1);
                                if (answer == MsgID::Action) OfferWayBack(opponent), AskToGiveUp();
                            },
                        .title = GetString(Texts::yourMatchWaits),
                        .ok = GetString(Texts::playOn),
                        .action = GetString(Texts::giveMatchUp),
                        .onRemainString = [question]() -> std::optional<std::string> {
                            if (FriendMatch().isWayBackOpen) return question;
                            MessageBoxUI::Close(true);
                            if (!FriendMatch().isWon) GiveAnswer(true, 1);
                            return {};
                        }});
}

// It ends as he comes back, and pays him. Both may have given it up at once: then nobody has won.
void ShowWin(const std::string& opponent) {
    const std::string news = GetStringFormat(Texts::friendGaveUp, opponent);
    MessageBoxUI::Open({.msg = news,
                        .onMessage = [](MsgID) { GiveAnswer(true, 1); },
                        .title = GetString(Texts::youWin),
                        .ok = GetString(Texts::seeResult),
                        .onRemainString = [news]() -> std::optional<std::string> {
                            if (FriendMatch().isWon) return news;
                            MessageBoxUI::Close(true);
                            GiveAnswer(true, 1);
                            return {};
                        }});
}

// 0 for a question, or for an invitation to a match that isn't played yet.
int WhatBecame(uint8_t mode) {
    using enum Net::E_QUICKMATCH_EXERCISE_INVITE::Mode;
    switch (mode) {
        case EndedWithoutHim: return Texts::matchEndedWithoutYou;
        case BrokenOff: return Texts::matchBrokenOff;
        case Ended: return Texts::matchHasEnded;
        default: return 0;
    }
}

void WaitForFriend(int accountID) {
    auto* invited = FriendsManager::Inst().friendList.Find(accountID);
    TimerBoxUI::Open({.msgType = MsgType::Cancel,
                      .msg = GetStringFormat(Texts::waitingForFriend, invited ? invited->accountName() : ""),
                      .onMessage = [](MsgID) { Net::GProtocol::OnSend_R_QUICKMATCH_EXERCISE_INVITE_DENY(); },
                      .cancel = GetString(Texts::withdraw)},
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

bool isAskedForRematch() {
    return MainUI::IsActiveUI(UI::QuickMatchRequestUI) &&
           QuickMatchRequestUI::GetState() == QuickMatchRequestUI::UIState::Answer;
}
}  // namespace

Net::Result QuickMatch::Invite(int matchQType, int playTypeSettingTID, int accountID, int modeType) {
    if (isAboutToPlay() || isAlarmInviting()) {
        if (!isAskedForRematch()) QuickMatchRequestUI::Close();
        MessageBoxUI::Open(MsgType::Ok, Texts::cannotInviteNow);
        return Net::Result::Failed();
    }
    return Net::Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(
        Net::R_QUICKMATCH_EXERCISE_INVITE{uint8_t(matchQType), playTypeSettingTID, accountID, uint8_t(modeType)},
        [accountID](auto&) {
            if (!isAtMatchResult()) WaitForFriend(accountID);
        });
}

void QuickMatch::DeclineInvitation() {
    if (isAlarmInviting()) AlarmBoxUI::Close(false, true);
}

void QuickMatch::InviteToFriendlyMatch(int accountID) {
    constexpr int againstFriend = 2, firstMatch = 0;
    if (auto rule = PlayTypeSettingTBL::GetData(PlayRuleType::Inning4))
        Invite(againstFriend, rule->TID, accountID, firstMatch);
}

// Both may have asked at once: then the other one's question stays, and nobody else's is in the way.
RECEIVE(A_QUICKMATCH_EXERCISE_INVITE) {
    auto result = Net::GProtocol::OnRecv_A_QUICKMATCH_EXERCISE_INVITE(packet);
    const bool isInvited = isAlarmInviting() || isAskedForRematch();
    if (isInvited && result.returnCode() == Net::ReturnCode::E_EXERCISE_FAIL_EXERCISE_WAITING) return result;
    if (!result.isOK() && !isAskedForRematch()) QuickMatchRequestUI::Close();
    return OrShowFailure(result);
}
RECEIVE(A_QUICKMATCH_EXERCISE_INVITE_DENY) {
    return OrShowFailure(Net::GProtocol::OnRecv_A_QUICKMATCH_EXERCISE_INVITE_DENY(packet));
}
RECEIVE(E_QUICKMATCH_EXERCISE_ANSWER) {
    Net::E_QUICKMATCH_EXERCISE_ANSWER answer;
    auto result = Net::GProtocol::OnRecv_E_QUICKMATCH_EXERCISE_ANSWER(packet, answer);
    const bool isAgree = answer.isAgree == 1;
    TimerBoxUI::Close(true);
    // Both keep their teams, so the one who has asked is told as well.
    if (MainUI::IsActiveUI(UI::QuickMatchRequestUI)) DataCenter::Inst::quickMatchMgr->matchInfo.isRematch = isAgree;
    QuickMatchRequestUI::Close();
    if (isAgree) MainUI::InactiveUI(UI::QuickMatchFriendInviteBoxUI);
    if (!isAgree)
        MessageBoxUI::Open(MsgType::Ok,
                           answer.denyType == 1 ? Texts::friendCannotPlayNow : Texts::friendWouldRatherNot);
    return result;
}

RECEIVE(E_QUICKMATCH_EXERCISE_INVITE) {
    using Asked = Net::E_QUICKMATCH_EXERCISE_INVITE;
    Asked invitation;
    auto result = Net::GProtocol::OnRecv_E_QUICKMATCH_EXERCISE_INVITE(packet, invitation);
    DataCenter::Inst::quickMatchMgr->SetFriendDefault(invitation.matchQType, invitation.playTypeSettingTID);
    FriendMatch().isWayBackOpen = invitation.modeType == Asked::BackToMatch;
    FriendMatch().isWon = invitation.modeType == Asked::Won;
    if (invitation.modeType == Asked::NoWayBack) return result;
    if (const int news = WhatBecame(invitation.modeType))
        MessageBoxUI::Open(MsgType::Ok, GetStringFormat(news, invitation.accountName));
    else if (!Moment::isForInvitation())
        GiveAnswer(false, 1);
    else if (invitation.modeType == Asked::Rematch)
        AskForRematch(invitation.accountName);
    else if (invitation.modeType == Asked::BackToMatch)
        OfferWayBack(invitation.accountName);
    else if (invitation.modeType == Asked::Won)
        ShowWin(invitation.accountName);
    else
        AskPlayer(invitation.accountName);
    return result;
}
RECEIVE(A_QUICKMATCH_EXERCISE_ANSWER) {
    auto result = Net::GProtocol::OnRecv_A_QUICKMATCH_EXERCISE_ANSWER(packet);
    QuickMatchRequestUI::Close();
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
    if (result.isOK()) QuickMatchRequestUI::Close();
    return OrShowFailure(result);
}
