#pragma once
#include "cardviews/lineup/inven/InvenLineupUI.h"
#include "club/scene/MyClubSubScene.h"

class TeamManageStorageManageSceneUI;

// The cards that aren't in the lineup: moves them between farm and inventory, and buys more room in both.
class TeamManageStorageManageScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Exit() override;
    void ClearSelection();
    int selectedInvenCount() const;

    static void OnClickExtend(RosterType list);
    static void OnClickMoveInven(const InvenLineupUI::SetInfo& farm);
    static void OnClickMoveSecond(const InvenLineupUI::SetInfo& inventory);

private:
    static void RegistToFarm(const std::vector<int>& cardUIDs);

    Ref<TeamManageStorageManageSceneUI> subSceneUI;
};
