#pragma once
#include "facts/friends/Friend.h"
#include "net/Result.h"
#include "protocol/packets/FriendPackets.h"

// The player's friends. All lists go into FriendsManager. These requests are sent even while the same one still waits.
namespace Net::GProtocol {
void OnRead_FRIEND_BASE(const FRIEND_BASE& block, FriendBase& account);

Result OnSend_R_FRIEND_INFO(int popupType);          // the box that asks: 0 the friends', 1 a match's, 2 a cup's
Result OnSend_R_FRIEND_LIST(bool isAwaited = true);  // or the player goes on meanwhile
Result OnSend_R_FRIEND_SEARCH(const std::string& searchName);
Result OnSend_R_FRIEND_REQUEST_RECV_LIST();
Result OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(int accountID, int division);
Result OnSend_R_FRIEND_REQUEST_RECV_DENY(int accountID, int division);
Result OnSend_R_FRIEND_REQUEST_RECV_DENY_ALL();
Result OnSend_R_FRIEND_REQUEST_SEND_LIST();
Result OnSend_R_FRIEND_REQUEST_SEND(int accountID, int division);
Result AskToBeFriend(const FriendSearch& player);  // who may be in no list yet
Result OnSend_R_FRIEND_REQUEST_SEND_CANCEL(int accountID, int division);
Result OnSend_R_FRIEND_REQUEST_SEND_CANCEL_ALL();
Result OnSend_R_FRIEND_GIFT_SEND(int accountID, int division);
Result OnSend_R_FRIEND_GIFT_SEND_ALL(const std::vector<Friend>& friends);
Result OnSend_R_FRIEND_GIFT_RECV_REWARD(int accountID, int division);
Result OnSend_R_FRIEND_GIFT_RECV_REWARD_ALL(const std::vector<Friend>& friends);
Result OnSend_R_FRIEND_REMOVE(int accountID, int division);

Result OnRecv_A_FRIEND_INFO(PacketRead& packet, int& popupType);
Result OnRecv_A_FRIEND_LIST(PacketRead& packet);
Result OnRecv_A_FRIEND_SEARCH(PacketRead& packet);
Result OnRecv_A_FRIEND_REQUEST_RECV_LIST(PacketRead& packet);
Result OnRecv_A_FRIEND_REQUEST_RECV_CONFIRM(PacketRead& packet);
Result OnRecv_A_FRIEND_REQUEST_RECV_DENY(PacketRead& packet);
Result OnRecv_A_FRIEND_REQUEST_SEND_LIST(PacketRead& packet);
Result OnRecv_A_FRIEND_REQUEST_SEND(PacketRead& packet, std::string& name);  // of who was asked
Result OnRecv_A_FRIEND_REQUEST_SEND_CANCEL(PacketRead& packet);
Result OnRecv_A_FRIEND_GIFT_SEND(PacketRead& packet);
Result OnRecv_A_FRIEND_GIFT_RECV_REWARD(PacketRead& packet);
Result OnRecv_A_FRIEND_REMOVE(PacketRead& packet, std::string& name);
}  // namespace Net::GProtocol
