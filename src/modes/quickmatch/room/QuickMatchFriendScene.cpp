#include "modes/quickmatch/room/QuickMatchFriendScene.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/room/QuickMatchRoomSceneUI.h"
#include "ui/app/AppMove.h"

OTHER_POPUPS(QuickMatchFriendInviteBoxUI)

SUB_SCENE(vsFriend, QuickMatchFriendScene)

void QuickMatchFriendScene::Enter() {
    QuickMatchRoomScene::Enter();
    subSceneUI->onClickInvite = [] { AppMove::Open(UI::QuickMatchFriendInviteBoxUI); };
}

bool QuickMatchFriendScene::KeepsTeams() const {
    const QuickMatch::MatchInfo& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    return match.isRematch && match.playMode == mode && match.isAblePlay();
}
