#include "modes/quickmatch/setup/QuickMatchLineupBoxUI.h"

#include "facts/quickmatch/QuickMatchInfo.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(QuickMatchLineupBoxUI)
POPUP(QuickMatchLineupBoxUI, 77, Popup::Page, 920, UIResc(12033))

void QuickMatchLineupBoxUI::Open(const QuickMatch::Team& team, LineupUI::OnChangePlayer onSwapPlayer,
                                 LineupUI::OnChangePlayer onSwapPosition) {
    if (!team.roster) return;
    const bool isOwnClub = team.isMyClub && team.isMyTeam;
    auto info = SetInfoOf(UI::QuickMatchLineupBoxUI);
    info->Reset();
    info->teamTID = team.teamTID;
    info->teamRoster = team.roster;
    info->isUserTeam = team.isMyTeam;
    info->isSeconds = false;

    LineupUI::SetInfo& manage = *info->manageInfo;
    manage.gameMode = Match::GameMode::QuickMatch;
    manage.isViewMode = !team.isMyTeam;
    manage.isStorageTab = manage.isInventoryTab = isOwnClub;
    manage.isMyClub = team.isMyClub;
    manage.starterPitcher = team.starter;
    manage.teamDeckInfo = team.teamDeckDatas;
    manage.isUseTeamDeck = true;
    manage.isButton = false;
    manage.changeInfo.onSwapPlayer = std::move(onSwapPlayer);
    manage.changeInfo.onSwapPosition = std::move(onSwapPosition);

    if (LineupBoxUI::Open(UI::QuickMatchLineupBoxUI, info))
        MainUI::GetUI<QuickMatchLineupBoxUI>(UI::QuickMatchLineupBoxUI)->txtDesc->SetActive(isOwnClub);
}

void QuickMatchLineupBoxUI::Refresh(const QuickMatch::Team& team) {
    if (!MainUI::IsActiveUI(UI::QuickMatchLineupBoxUI)) return;
    auto box = MainUI::GetUI<QuickMatchLineupBoxUI>(UI::QuickMatchLineupBoxUI);
    if (box->mSetInfo->teamRoster != team.roster) return;  // it shows the other side
    box->mSetInfo->manageInfo->teamDeckInfo = team.teamDeckDatas;
    box->RefreshPage();
}
