#pragma once
#include "modes/quickmatch/room/QuickMatchRoomScene.h"

// Against a friend whom the player invites, or who has invited him. After a match they can go on with the same teams.
class QuickMatchFriendScene : public QuickMatchRoomScene {
public:
    using QuickMatchRoomScene::QuickMatchRoomScene;
    void Enter() override;

private:
    bool KeepsTeams() const override;
};
