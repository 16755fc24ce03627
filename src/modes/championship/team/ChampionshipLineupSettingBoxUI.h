#pragma once
#include "modes/championship/team/ChampionshipTeamPanelUI.h"

class Button;
class PopupFrameUI;
class Toggle;

// Sets up the team that somebody enters a championship with, in the way that the room wants:
//
//     auto info = ChampionshipLineupSettingBoxUI::GetSetInfo();
//     info->Reset();
//     info->roomInfo = room, info->rosterType = room->useRoster, info->rosterGroupTID = room->rosterGroupTID;
//     info->onClose = Bind(this, &…::OnCompleteLineup);  // once he has confirmed it: the room and the team
//     info->BuildRoster({}, true);
//     ChampionshipLineupSettingBoxUI::Open(info);
class ChampionshipLineupSettingBoxUI : public UIBase {
public:
    using SetInfo = Championship::LineupSetting;

    static Shared<SetInfo> GetSetInfo();  // the one it had last, or a new one
    static Ref<ChampionshipLineupSettingBoxUI> Open(const Shared<SetInfo>& info);
    static void Close();
    void Init() override;
    void Clear() override;
    void OnBackKey() override { SetActive(false); }

private:
    void Apply(const Shared<SetInfo>& info);
    void ShowStep(int step);
    void Complete();
    void OnSwapPlayer(const Shared<Roster>& roster, int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster);
    void OnSwapPosition(const Shared<Roster>& roster, int srcUID, RosterType srcRoster, int dstUID,
                        RosterType dstRoster);
    void OnLButtonAction();
    void OnRButtonAction();
    void OnClickClose();

    std::array<Ref<ChampionshipTeamPanelUI>, +Championship::RosterType::Max> panels;
    std::vector<Ref<Toggle>> ui_Steps;
    Ref<SceneObject> go_Steps;
    Ref<Button> button_Action_L, button_Action_R;
    Ref<ChampionshipTeamPanelUI> panel;  // the one that is shown
    Shared<SetInfo> mSetInfo;
    Shared<LineupUI::SetInfo> lineupInfo = MakeShared<LineupUI::SetInfo>();
    int curStep = 0;

    FIELDS(UIBase, panels, ui_Steps, go_Steps, button_Action_L, button_Action_R)
    METHODS(OnLButtonAction, OnRButtonAction, OnClickClose)
};
