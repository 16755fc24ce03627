#include "cards/utility/TextUtility.h"
#include "facts/friends/FriendsManager.h"
#include "lobby/friends/box/FriendBoxUI.h"
#include "lobby/friends/invite/FriendInviteBoxUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/friends/Friends.h"
#include "protocol/packets/InvitationPackets.h"
#include "texts/Friends.h"
#include "ui/boxes/MessageBoxUI.h"

using DataGlobalProtocol::OrShowFailure;

static Net::Result Tell(const Net::Result& result, int text) {
    if (result.isOK()) MessageBoxUI::Open(MsgType::Ok, text);
    return OrShowFailure(result);
}
// Of somebody who was in no list there is nothing to tell.
static Net::Result TellAbout(const std::string& name, const Net::Result& result, int text) {
    if (result.isOK() && !name.empty()) MessageBoxUI::Open(MsgType::Ok, Manage::Utility::GetStringFormat(text, name));
    return OrShowFailure(result);
}

// A match comes first.
static bool MakeWayForMatches() {
    using namespace Net;
    using DataGlobalProtocol::Received;
    for (auto news :
         {A_QUICKMATCH_EXERCISE_ANSWER::id, E_QUICKMATCH_EXERCISE_ANSWER::id, E_QUICKMATCH_EXERCISE_INVITE_DENY::id})
        Received(news).Add([](const Result&) { FriendBoxUI::Close(); });
    Received(A_QUICKMATCH_EXERCISE_INVITE::id).Add([](const Result& result) {
        if (!result.isOK()) FriendBoxUI::Close();
    });
    return true;
}
static const bool makesWayForMatches = MakeWayForMatches();

RECEIVE(A_FRIEND_INFO) {
    int popupType = 0;
    auto result = Net::GProtocol::OnRecv_A_FRIEND_INFO(packet, popupType);
    if (!result.isOK()) return OrShowFailure(result);
    if (popupType == +FriendInviteBoxUI::InviteType::None) FriendBoxUI::Active();
    HomeMenuBoxUI::Close();
    return result;
}

RECEIVE(A_FRIEND_REQUEST_RECV_CONFIRM) {
    return Tell(Net::GProtocol::OnRecv_A_FRIEND_REQUEST_RECV_CONFIRM(packet), Texts::friendsNow);
}
RECEIVE(A_FRIEND_REQUEST_RECV_DENY) {
    return Tell(Net::GProtocol::OnRecv_A_FRIEND_REQUEST_RECV_DENY(packet), Texts::saidNo);
}
RECEIVE(A_FRIEND_REQUEST_SEND_CANCEL) {
    return Tell(Net::GProtocol::OnRecv_A_FRIEND_REQUEST_SEND_CANCEL(packet), Texts::requestTakenBack);
}
RECEIVE(A_FRIEND_REQUEST_SEND) {
    std::string name;
    auto result = Net::GProtocol::OnRecv_A_FRIEND_REQUEST_SEND(packet, name);
    return TellAbout(name, result, Texts::youHaveAsked);
}

// The gifts of today come with the list.
RECEIVE(A_FRIEND_GIFT_SEND) {
    auto result = Net::GProtocol::OnRecv_A_FRIEND_GIFT_SEND(packet);
    if (result.isOK()) Net::GProtocol::OnSend_R_FRIEND_LIST();
    return Tell(result, Texts::giftIsOnItsWay);
}
RECEIVE(A_FRIEND_REMOVE) {
    std::string name;
    auto result = Net::GProtocol::OnRecv_A_FRIEND_REMOVE(packet, name);
    return TellAbout(name, result, Texts::notYourFriendAnyMore);
}
