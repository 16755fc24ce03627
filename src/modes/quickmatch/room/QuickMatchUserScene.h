#pragma once
#include "modes/quickmatch/room/QuickMatchRoomScene.h"

// Against anybody: the service looks for an opponent, for a while.
class QuickMatchUserScene : public QuickMatchRoomScene {
public:
    explicit QuickMatchUserScene(QuickMatchSceneX& scene) : QuickMatchRoomScene(scene, QuickMatch::Mode::vsUser) {}
    void Enter() override;
    void Exit() override;

private:
    void Listen() override;
    void OnLostRoom() override;
    void OnClickMatching(bool stops);
    void OnSearch(bool isSearching);
};
