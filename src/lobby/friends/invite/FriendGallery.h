#pragma once
#include "lobby/friends/invite/FriendInviteBoxUI.h"

namespace FriendGallery {
void ShowInviteBox(FriendInviteBoxUI::InviteType type);  // with friends who are made up
}
