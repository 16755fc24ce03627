#pragma once
#include "club/ladder/lobby/LobbyPanels.h"

class BusinessEventTagUI;

// Shows how the player stands on a ladder, and tells its scene what he pressed.
class MyClubVersusLobbySceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const MyClub::LadderInfo& ladder);

    Action<> onClickRecord, onClickRank, onClickGrade, onSeasonOver;
    Action<const std::vector<uint8_t>&> onClickReady;  // with the lengths that he would play

private:
    void OnClickRecordPopup();
    void OnClickRankPopup();
    void OnClickGradePopup();
    void OnClickReady() { onClickReady(inning->selInnings()); }
    void OnClickPlayMission();

    Ref<VersusLobby::StatusPanel> status;
    Ref<VersusLobby::RecordPanel> record;
    Ref<VersusLobby::InningPanel> inning;
    Ref<VersusLobby::RankPanel> rank;
    Ref<Button> button_Ready;
    Ref<BusinessEventTagUI> ui_EventTag;
    Ref<SceneObject> button_PlayMission;

    FIELDS(UIBase, status, record, inning, rank, button_Ready, ui_EventTag, button_PlayMission)
    METHODS(OnClickRecordPopup, OnClickRankPopup, OnClickGradePopup, OnClickReady, OnClickPlayMission)
};
