#pragma once
#include "modes/quickmatch/room/QuickMatchRoomScene.h"

// Against a friend whom the player invites, or who has invited him. After a match they can go on with the same teams.
class QuickMatchFriendScene : public QuickMatchRoomScene {
public:
    using QuickMatchRoomScene::QuickMatchRoomScene;
    void Enter() override;
    void Exit() override;
    void OnFriendCame();  // the service has told it

private:
    bool KeepsTeams() const override;
    void OnChangeInning();

    PlayRuleType chosenAlone = PlayRuleType::Max;  // before there was a friend to tell
};
