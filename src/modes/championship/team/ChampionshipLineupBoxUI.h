#pragma once
#include "club/lineup/LineupViewBoxUI.h"
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/data/ChampionshipTeam.h"

// The team that a member plays a championship with. His own he can change, or take his club as it is now.
class ChampionshipLineupBoxUI : public LineupViewBoxUI {
public:
    struct SetInfo {
        bool isUserRoster = false;  // of the player himself; everybody else's is only to look at
        Championship::RosterType rosterType{};
        Shared<Championship::User> userInfo;
        Shared<Championship::Team> teamInfo;
        Shared<Championship::RoomInfo> roomInfo;
        LineupUI::OnChangePlayer onSwapPlayer, onSwapPosition;
        Action<int, Shared<Roster>> onReloadComplete;
    };

    static Ref<ChampionshipLineupBoxUI> Open(SetInfo info);
    // Any member's, once the service has told it. Where nobody can change his own, all are clubs to look at.
    static void OpenFor(int accountID, const Shared<Championship::RoomInfo>& room = {});
    static void Close();
    void Init() override;
    bool Shuts() override;

private:
    static constexpr int manageSlot = slotCount;

    void Apply();
    void ApplyFrame();
    void ApplyClub();
    void ApplyPreset();
    void OnClickReload();

    Ref<SceneObject> button_Reload, go_Desc, go_Club, go_ClubTabs, go_Manage, text_MyClubDesc;
    SetInfo mSetInfo;
    Shared<LineupUI::SetInfo> mManageInfo = MakeShared<LineupUI::SetInfo>();

    FIELDS(LineupViewBoxUI, button_Reload, go_Desc, go_Club, go_ClubTabs, go_Manage, text_MyClubDesc)
    METHODS(OnClickReload)
};
