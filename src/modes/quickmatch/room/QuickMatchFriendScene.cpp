#include "modes/quickmatch/room/QuickMatchFriendScene.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "lobby/friends/invite/FriendInviteBoxUI.h"
#include "modes/quickmatch/room/QuickMatchRoomSceneUI.h"

SUB_SCENE(vsFriend, QuickMatchFriendScene)

void QuickMatchFriendScene::Enter() {
    QuickMatchRoomScene::Enter();
    subSceneUI->onClickInvite = [] { FriendInviteBoxUI::Open(FriendInviteBoxUI::InviteType::QuickMatch); };
}

bool QuickMatchFriendScene::KeepsTeams() const {
    const QuickMatch::MatchInfo& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    return match.isRematch && match.playMode == mode && match.isAblePlay();
}
