#pragma once
#include "modes/quickmatch/room/QuickMatchRoomScene.h"

// Against anybody: the service looks for an opponent, for a while.
class QuickMatchUserScene : public QuickMatchRoomScene {
public:
    using QuickMatchRoomScene::QuickMatchRoomScene;
    void Enter() override;
    void Exit() override;
    void OnLostRoom() override;
    void OnSearch(bool isSearching);

private:
    void OnClickMatching(bool stops);
};
