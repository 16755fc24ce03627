#include "club/season/boards/MyClubSeasonInfoSceneUI.h"

#include "club/season/boards/awards/LeagueSeasonAwardRaceUI.h"
#include "club/season/boards/schedule/LeagueSeasonScheduleTeamUI.h"
#include "club/season/boards/schedule/LeagueSeasonScheduleUI.h"
#include "club/season/boards/standings/LeagueSeasonTeamRankUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/SeasonBoards.h"

COMPONENT(MyClubSeasonInfoSceneUI)

void MyClubSeasonInfoSceneUI::Init() {
    using Self = MyClubSeasonInfoSceneUI;
    NewBases(tabCount);
    tabFrameUI->Init();
    tabFrameUI->SetTab(standingsTab,
                       {.titleStringTID = Texts::standings, .onClickAction = Bind(this, &Self::ShowStandings)});
    tabFrameUI->SetTab(scheduleTab,
                       {.titleStringTID = Texts::titleSchedule, .onClickAction = Bind(this, &Self::ShowSchedule)});
    tabFrameUI->SetTab(awardsTab,
                       {.titleStringTID = Texts::awardRace, .onClickIndex = Bind(this, &Self::ShowAwardRace)});
    for (int page = 0; int title : {Texts::racePitchers, Texts::raceBatters, Texts::goldenGloves}) {
        tabFrameUI->SetTab(awardsTab, page,
                           {.titleStringTID = title, .index = page, .onClickIndex = Bind(this, &Self::ShowAwardRace)});
        ++page;
    }
}

void MyClubSeasonInfoSceneUI::Apply() {
    auto level = SeasonSettingDifficultTBL::GetData(MyClub::Utility::scheduleMgr().level());
    bool hasPennantRace = !level || level->gameCount != 0;
    tabFrameUI->Tab(standingsTab)->buttonEnabled = tabFrameUI->Tab(awardsTab)->buttonEnabled = hasPennantRace;
    tabFrameUI->Apply();
    tabFrameUI->SelectTab(hasPennantRace ? standingsTab : scheduleTab);
    go_Club->SetActive(false);
}

void MyClubSeasonInfoSceneUI::ShowStandings() {
    ShowPage<LeagueSeasonTeamRankUI>(standingsTab, "LeagueSeasonTeamRankUI")->Apply(MyClub::Utility::scheduleMgr());
}

void MyClubSeasonInfoSceneUI::ShowSchedule() {
    ShowPage<LeagueSeasonScheduleUI>(scheduleTab, "LeagueSeasonScheduleUI")->Apply(MyClub::Utility::scheduleMgr());
}

void MyClubSeasonInfoSceneUI::ShowAwardRace(int page) {
    ShowPage<LeagueSeasonAwardRaceUI>(awardsTab, "LeagueSeasonAwardRaceUI")
        ->Apply(MyClub::Utility::scheduleMgr(), MyClub::Season::AwardPage(page));
}

void MyClubSeasonInfoSceneUI::ShowClub(int teamTID) {
    AppSound::PlayUISound(UIEffectSound::Select);
    clubUI->Apply(MyClub::Utility::scheduleMgr(), teamTID);
    go_Club->SetActive(true);
}

void MyClubSeasonInfoSceneUI::OnClickCloseClub() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    go_Club->SetActive(false);
}

bool MyClubSeasonInfoSceneUI::Shuts() {
    const bool isOpen = go_Club->Active();
    go_Club->SetActive(false);
    return isOpen;
}
