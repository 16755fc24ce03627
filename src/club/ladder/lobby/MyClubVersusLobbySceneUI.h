#pragma once
#include "club/ladder/lobby/LobbyPanels.h"

class BusinessEventTagUI;
class MyClubVersusModeInfoUI;

// Shows how the player stands on a ladder, and tells its scene what he pressed.
class MyClubVersusLobbySceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const MyClub::LadderInfo& ladder);
    bool Shuts() override;

    Action<> onClickRecord, onClickRank, onClickGrade, onSeasonOver;
    Action<const std::vector<uint8_t>&> onClickReady;  // with the lengths that he would play

private:
    void OnClickRecordPopup();
    void OnClickRankPopup();
    void OnClickGradePopup();
    void OnClickReady() { onClickReady(inning->selInnings()); }
    void OnClickPlayMission();
    void OnClickBadge();
    void AskForLeaders();
    void ShowOverview();

    Ref<VersusLobby::StatusPanel> status;
    Ref<VersusLobby::RecordPanel> record;
    Ref<VersusLobby::InningPanel> inning;
    Ref<VersusLobby::RankPanel> rank;
    Ref<Button> button_Ready;
    Ref<BusinessEventTagUI> ui_EventTag;
    Ref<SceneObject> button_PlayMission, go_Overview, go_OverviewPanel;
    Ref<MyClubVersusModeInfoUI> overview;  // the best clubs and players, behind his badge
    const MyClub::LadderInfo* shown = nullptr;

    FIELDS(UIBase, status, record, inning, rank, button_Ready, ui_EventTag, button_PlayMission, go_Overview,
           go_OverviewPanel)
    METHODS(OnClickRecordPopup, OnClickRankPopup, OnClickGradePopup, OnClickReady, OnClickPlayMission, OnClickBadge)
};
