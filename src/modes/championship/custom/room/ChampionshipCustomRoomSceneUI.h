#pragma once
#include "facts/championship/data/ChampionshipSchedule.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class ChampionshipCustomRoomUI;
class ChampionshipCustomUserPageUI;
class ChampionshipRoomResultPageUI;
class ChampionshipRoomRoundPageUI;
class ScreenToolTip;
class Text;

// A room that the player is in: its members, then the matches of each round, at last how it ended. All of it is the
// manager's.
class ChampionshipCustomRoomSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(bool isNew);  // lists begin on their first page

    Action<> onLineupPopup, onSchedule, onDetailRewardPopup, onRuleView, onUserInvite, onCheatTool;
    Action<> onMatchStart, onForceStart, onRoomExit, onRoomReadyExit;
    Action<int> onUserDetail;

private:
    void ApplyPages(bool isNew);
    void RefreshMenuButtons();
    void RefreshGameButtons();
    void RefreshWaiting();
    void RefreshPlaying();
    void ShowMainButton(int captionID, bool isEnabled);

    void OnClickLineup() { Clicked(onLineupPopup); }
    void OnClickSchedule() { Clicked(onSchedule); }
    void OnClickDetailReward() { Clicked(onDetailRewardPopup); }
    void OnClickRule() { Clicked(onRuleView); }
    void OnClickUserInvite() { Clicked(onUserInvite); }
    void OnClickCheatTool() { Clicked(onCheatTool); }
    void OnClickForceStart() { Clicked(onForceStart); }
    void OnClickRoomExit() { Clicked(onRoomExit); }
    void OnClickRoomReadyExit() { Clicked(onRoomReadyExit); }
    void OnClickMatchStart() { Clicked(onMatchStart); }
    static void Clicked(const Action<>& action);

    Ref<ChampionshipCustomRoomUI> ui_RoomInfo;
    Ref<ChampionshipCustomUserPageUI> ui_UserPage;
    Ref<ChampionshipRoomRoundPageUI> ui_RoundPage, ui_FinalPage;  // the second one for two matches and less
    Ref<ChampionshipRoomResultPageUI> ui_ResultPage;
    Ref<Button> button_Lineup, button_Schedule, button_Reward, button_CheatTool;
    Ref<Button> button_ForceStart, button_MatchStart, button_RoomExit, button_RoomReadyExit;
    Ref<ScreenToolTip> tip_Leave;  // why he can't
    Ref<Text> label_MatchStart;

    FIELDS(UIBase, ui_RoomInfo, ui_UserPage, ui_RoundPage, ui_FinalPage, ui_ResultPage, button_Lineup, button_Schedule,
           button_Reward, button_CheatTool, button_ForceStart, button_MatchStart, button_RoomExit, button_RoomReadyExit,
           tip_Leave, label_MatchStart)
    METHODS(OnClickLineup, OnClickSchedule, OnClickDetailReward, OnClickRule, OnClickUserInvite, OnClickCheatTool,
            OnClickForceStart, OnClickRoomExit, OnClickRoomReadyExit, OnClickMatchStart)
};
