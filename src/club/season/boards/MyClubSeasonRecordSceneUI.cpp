#include "club/season/boards/MyClubSeasonRecordSceneUI.h"

#include "club/season/boards/records/LeagueSeasonPlayerRecordUI.h"
#include "club/season/boards/records/LeagueSeasonTeamRecordUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/SeasonBoards.h"

COMPONENT(MyClubSeasonRecordSceneUI)

void MyClubSeasonRecordSceneUI::Init() {
    Action<int> showPlayers = Bind(this, &MyClubSeasonRecordSceneUI::ShowPlayers);
    NewBases(slotCount);
    tabFrameUI->Init();
    tabFrameUI->SetTab(
        0, {.titleStringTID = Texts::tabYourClub, .onClickAction = Bind(this, &MyClubSeasonRecordSceneUI::ShowTeam)});
    tabFrameUI->SetTab(
        1, {.titleStringTID = Texts::tabPitchers, .index = +RecordType::Pitcher, .onClickIndex = showPlayers});
    tabFrameUI->SetTab(
        2, {.titleStringTID = Texts::tabBatters, .index = +RecordType::Batter, .onClickIndex = showPlayers});
    tabFrameUI->Apply();
}

void MyClubSeasonRecordSceneUI::ShowTeam() {
    auto page = ShowPage<LeagueSeasonTeamRecordUI>(teamSlot, "LeagueSeasonTeamRecordUI");
    if (auto team = MyClub::Utility::scheduleMgr().userTeam()) page->Apply(*team);
}

void MyClubSeasonRecordSceneUI::ShowPlayers(int recordType) {
    ShowPage<LeagueSeasonPlayerRecordUI>(playersSlot, "LeagueSeasonPlayerRecordUI")
        ->Apply(MyClub::Utility::scheduleMgr(), RecordType(recordType));
}
