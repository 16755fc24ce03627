#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIManager.h"

class LineupManageUI;

// The lineup screen with the club's own cards, and the buttons that only its owner has.
class TeamManageLineupSceneUI : public UIManager {
public:
    void Init() override;
    void Apply();  // from the start

    LineupUI::OnChangePlayer onSwapPlayer, onSwapPosition;
    Action<> onLineupOptimize, onClickTeamDeck;

private:
    void Refresh();  // on the tabs that are open
    void TakeDecks();
    void OnFormationView();
    void OnOptimize();
    void OnClickCondition();

    Ref<SceneObject> manageRoot;
    Ref<LineupManageUI> manageUI;
    Shared<LineupUI::SetInfo> setInfo;

    FIELDS(UIManager, manageRoot)
    METHODS(OnOptimize, OnClickCondition)
};
