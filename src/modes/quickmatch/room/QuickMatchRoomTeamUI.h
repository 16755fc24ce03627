#pragma once
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/room/QuickMatchCountDown.h"
#include "modes/quickmatch/setup/QuickMatchCommonTeamUI.h"

// A side in the room of two players. While the other side is empty, the player searches for anybody there, or invites
// a friend. Who is ready changes nothing any more.
class QuickMatchRoomTeamUI : public UIBase {
public:
    void Init() override;
    void Clear() override { OnMatchingSearchStart(false, 0); }
    void Apply(const DataCenter::QuickMatchManagerX& room, const QuickMatch::Team& team);
    void OnMatchingSearchStart(bool isSearching, int seconds);

    Ref<QuickMatchCommonTeamUI> uiCommonTeam;  // tells of teams and lineups
    Action<bool> onClickMatching;              // true ends a search
    Action<> onExpireMatchingTime, onClickInvite;

private:
    void OnReady(bool isReady, bool isMyTeam);
    void OnClickMatching();
    void OnClickInvite();

    Ref<Button> button_Matching, button_Invite;
    Ref<SceneObject> go_Ready;
    Ref<QuickMatchCountDown> matchingCount;

    FIELDS(UIBase, uiCommonTeam, button_Matching, button_Invite, go_Ready, matchingCount)
    METHODS(OnClickMatching, OnClickInvite)
};
