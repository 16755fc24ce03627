/*
 * Declares the panel beside the list of official championships. It shows the one room last given
 * to Apply and decides nothing about joining or entering itself: the clicks go out through its
 * actions.
 */
#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Text;

// When an official championship is played, how many take part, how the player stands in it, and what he can do there.
class ChampionshipOfficialLobbyDetailUI : public UIBase {
public:
    // The room must not be null, as it is read at once. The panel shares it until the next Apply.
    void Apply(const Shared<Championship::RoomInfo>& room);

    // ChampionshipOfficialLobbySceneUI sets these in its Init and passes the calls on to the
    // scene.
    Action<int> onJoinRoom, onEnterRoom;  // the official championship
    Action<> onLineup;

private:
    void ApplyTimeInfo();
    void ApplyRoomInfo();
    void ApplyUserInfo();
    void ApplyTryout();
    void ApplyTournament();
    void RefreshButtonState();
    void OnClickJoinRoom();
    void OnClickEnterRoom();
    void OnClickLineupManage();

    Ref<SceneObject> go_TimeValueGroup;
    Ref<Text> text_HowLong, label_PreliminaryTime, label_TournamentTime, label_MemberCount, label_StartRoundOf;
    // Never more than one of these four is shown; the first is for a player who hasn't joined.
    Ref<SceneObject> go_UserEmptyGroup, go_PreliminaryEmptyGroup, go_PreliminaryValueGroup, go_TournamentGroup;
    Ref<Text> text_LastCup, label_PreliminaryRank, label_PreliminaryRecord, label_TournamentUserRound;
    Ref<Button> button_Join, button_Lineup, button_Enter;
    // Empty until the first Apply, and the join and enter handlers take the ID from it.
    Shared<Championship::RoomInfo> roomInfo;

    FIELDS(UIBase, text_HowLong, go_TimeValueGroup, label_PreliminaryTime, label_TournamentTime, label_MemberCount,
           label_StartRoundOf, go_UserEmptyGroup, text_LastCup, go_PreliminaryEmptyGroup, go_PreliminaryValueGroup,
           go_TournamentGroup, label_PreliminaryRank, label_PreliminaryRecord, label_TournamentUserRound, button_Join,
           button_Lineup, button_Enter)
    METHODS(OnClickJoinRoom, OnClickEnterRoom, OnClickLineupManage)
};
