#pragma once
#include "facts/championship/data/ChampionshipSchedule.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class ChampionshipOfficialRoomDetailUI;
class ChampionshipOfficialRoomRoundUI;
class ChampionshipOfficialRoomTryoutUI;
class ChampionshipRoomResultPageUI;
class ChampionshipRoomRoundPageUI;
class Text;

// The official championship that the player is in: the ranking of its tryouts, then the matches of each round, at last
// how it ended. All of it is the manager's.
class ChampionshipOfficialRoomSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(bool isNew);        // lists begin anew
    bool isOwnPlaceShown() const;  // in the ranking of the tryouts

    Action<> onButtonAction, onLineupManage, onRoomExit, onCheatTool, onReqMyRankList, onReqTopRankList, onDetailReward,
        onDetailRule, onSchedule;
    Action<int> onUserDetail;

private:
    void ApplyPages(bool isNew);
    void ApplyRound(bool isNew);
    Shared<Championship::RoundMatch> ShownMatch() const;
    void RefreshButtonState();
    void ShowMainButton(int captionID, bool isEnabled);
    void ShowPopup();

    void OnClickAction() { Clicked(onButtonAction); }
    void OnClickRoomExit() { Clicked(onRoomExit); }
    void OnClickLineupManage() { Clicked(onLineupManage); }
    void OnClickCheatTool() { Clicked(onCheatTool); }
    void OnClickDetailReward() { Clicked(onDetailReward); }
    void OnClickDetailRule() { Clicked(onDetailRule); }
    void OnClickSchedule() { Clicked(onSchedule); }
    static void Clicked(const Action<>& action);

    Ref<ChampionshipOfficialRoomDetailUI> ui_Detail;
    Ref<ChampionshipOfficialRoomTryoutUI> ui_Tryout;
    Ref<ChampionshipOfficialRoomRoundUI> ui_RoundPage;
    Ref<ChampionshipRoomRoundPageUI> ui_FinalPage;  // for two matches and less
    Ref<ChampionshipRoomResultPageUI> ui_ResultPage;
    Ref<Button> button_MatchStart, button_Schedule, button_CheatTool, button_Exit;
    Ref<Text> label_MatchStart;

    FIELDS(UIBase, ui_Detail, ui_Tryout, ui_RoundPage, ui_FinalPage, ui_ResultPage, button_MatchStart, button_Schedule,
           button_CheatTool, button_Exit, label_MatchStart)
    METHODS(OnClickAction, OnClickRoomExit, OnClickLineupManage, OnClickCheatTool, OnClickDetailReward,
            OnClickDetailRule, OnClickSchedule)
};
