#include "modes/quickmatch/room/QuickMatchFriendScene.h"

#include <utility>

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/room/QuickMatchRoomSceneUI.h"
#include "ui/app/AppMove.h"

OTHER_POPUPS(QuickMatchFriendInviteBoxUI)

SUB_SCENE(vsFriend, QuickMatchFriendScene)

void QuickMatchFriendScene::Enter() {
    QuickMatchRoomScene::Enter();
    subSceneUI->onClickInvite = [] { AppMove::Open(UI::QuickMatchFriendInviteBoxUI); };
    subSceneUI->onChangeInning = [this](int) { OnChangeInning(); };
}

// Once his friend has agreed he comes in again.
void QuickMatchFriendScene::Exit() {
    if (!DataCenter::QuickMatchManagerX::Get().isOpponentFound()) chosenAlone = PlayRuleType::Max;
    QuickMatchRoomScene::Exit();
}

void QuickMatchFriendScene::OnChangeInning() {
    const auto& room = DataCenter::QuickMatchManagerX::Get();
    if (room.isRoomOpen()) return SendSettings();
    chosenAlone = room.matchInfo.playRuleType;
    Redraw();
}

// Every room begins with its own length.
void QuickMatchFriendScene::OnFriendCame() {
    QuickMatch::MatchInfo& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    const PlayRuleType wanted = std::exchange(chosenAlone, PlayRuleType::Max);
    if (wanted == PlayRuleType::Max || !match.isCreator()) return;
    match.SetPlayRuleType(wanted);
    SendSettings();
}

bool QuickMatchFriendScene::KeepsTeams() const {
    const QuickMatch::MatchInfo& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    return match.isRematch && match.playMode == mode && match.isAblePlay();
}
