#include "club/season/boards/ClubLineups.h"

#include "cards/Roster.h"
#include "cardviews/lineup/LineupBoxUI.h"
#include "club/lineup/SeasonLineupViewBoxUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/BuffManager.h"
#include "facts/decks/TeamDeckManager.h"
#include "facts/decks/TeamDeckUtility.h"
#include "facts/season/league/SeasonTeam.h"

namespace {
void ShowOwn(const MyClub::Season::Team& team) {
    auto view = MakeShared<LineupUI::SeasonViewSetInfo>();
    view->manageInfo->teamRoster = team.teamRoster;
    view->manageInfo->isMyPlayer = true;
    view->onMoveLineup = [] {
        if (auto scene = AppScene::scene<MyClubScene>()) scene->ChangeSubScene(MyClubSubScene::Type::TeamManageLineup);
    };
    SeasonLineupViewBoxUI::Open(view);
}

void Scout(const MyClub::Season::Team& team) {
    auto info = LineupBoxUI::setInfo();
    info->Reset();
    info->teamTID = team.teamTID;
    info->teamRoster = team.teamRoster;
    info->isFormation = true;
    info->isSeconds = false;
    LineupUI::SetInfo& lineup = *info->manageInfo;
    lineup.teamTID = team.teamTID;
    lineup.teamRoster = team.teamRoster;
    lineup.top = LineupUI::Top::OVR;
    lineup.mainTab = LineupUI::MainTab::Batter;
    lineup.isViewMode = lineup.isTeamDeckTab = lineup.isUseTeamDeck = lineup.isDetailBoxTab = true;
    lineup.isStorageTab = lineup.isInventoryTab = lineup.isButton = false;
    lineup.isUserTeam = lineup.isMyClub = lineup.isMyPlayer = false;
    lineup.teamDeckInfo = TeamDeckUtility::GetTeamDeckData(MyClub::Season::DecksOf(team));
    TeamDeckUtility::SetTeamDeck(team.teamRoster->GetMainRosterPlayers(), lineup.teamDeckInfo);
    LineupBoxUI::Open(info);
}
}  // namespace

std::vector<int> MyClub::Season::DecksOf(const Team& team) {
    if (team.isUserTeam) return BuffManager::Decks().slotGroup.itemTIDs();
    return {team.teamDeckTIDs.begin(), team.teamDeckTIDs.end()};
}

void MyClub::Season::ShowLineup(const Team& team) { team.isUserTeam ? ShowOwn(team) : Scout(team); }
