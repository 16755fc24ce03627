#include "club/season/boards/schedule/LeagueSeasonScheduleUI.h"

#include "club/season/boards/schedule/LeagueSeasonScheduleMatchUI.h"
#include "club/season/boards/schedule/LeagueSeasonTournamentUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonScheduleItemUI)
COMPONENT(LeagueSeasonPennantRaceScheduleUI)
COMPONENT(LeagueSeasonPostSeasonScheduleUI)
COMPONENT(LeagueSeasonScheduleUI)

void LeagueSeasonScheduleItemUI::Apply(const MyClub::Season::MatchInfo& game, int userTeamTID, bool isSelected) {
    bool userAway = game.awayTeamID == userTeamTID;
    int lead = (game.awayTeamScore - game.homeTeamScore) * (userAway ? 1 : -1);
    roundNo = game.roundNumber;
    UIUtil::SetText(text_Round, "{0}", roundNo);
    unit_Team->Apply(userAway ? game.homeTeamID : game.awayTeamID);
    go_Away->SetActive(userAway);
    go_Home->SetActive(!userAway);
    go_Ended->SetActive(game.isMatchEnd);
    go_Win->SetActive(game.isMatchEnd && lead > 0);
    go_Lose->SetActive(game.isMatchEnd && lead < 0);
    go_Draw->SetActive(game.isMatchEnd && lead == 0);
    go_Current->SetActive(isSelected);
}

void LeagueSeasonScheduleItemUI::OnClickItem() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onAction(roundNo);
}

void LeagueSeasonPennantRaceScheduleUI::Apply(const MyClub::Season::ScheduleManager& league) {
    scheduleMgr = &league;
    for (auto& item : ui_Items) item->onAction = Bind(this, &LeagueSeasonPennantRaceScheduleUI::OnItemSelect);
    int lastRound = league.pennantRace.maxRoundNumber();
    // Once the race is over, the number of the round counts for another stage.
    int round = league.scheduleInfo.isPennantRaceResult() ? lastRound : std::min(league.roundNumber(), lastRound);
    maxItemPage = PageOf(lastRound);
    curItemPage = PageOf(round);
    OnItemSelect(round);
}

void LeagueSeasonPennantRaceScheduleUI::Refresh() {
    for (int round = curItemPage * int(ui_Items.size()) + 1; auto& item : ui_Items) {
        auto game = scheduleMgr->pennantRace.matchSchedule.GetRoundUserMatch(round);
        item->SetActive(bool(game));
        if (game) item->Apply(*game, scheduleMgr->userTeamTID(), round == selRound);
        ++round;
    }
    UIUtil::SetButtonEnabled(button_Prev, curItemPage > 0);
    UIUtil::SetButtonEnabled(button_Next, curItemPage < maxItemPage);
}

void LeagueSeasonPennantRaceScheduleUI::OnItemSelect(int round) {
    selRound = round;
    auto& schedule = scheduleMgr->pennantRace.matchSchedule;
    auto own = schedule.GetRoundUserMatch(round);
    auto others = schedule.GatherRoundMatches(round);
    std::erase(others, own);
    ui_UserMatch->SetActive(bool(own));
    if (own) ui_UserMatch->Apply(*own, scheduleMgr->userTeamTID());
    LeagueSeasonScheduleMatchUI::Fill(ui_MatchInfos, others, 0);
    Refresh();
}

void LeagueSeasonPennantRaceScheduleUI::OnClickStep(int step) {
    AppSound::PlayUISound(UIEffectSound::Select);
    curItemPage = std::clamp(curItemPage + step, 0, maxItemPage);
    Refresh();
}

void LeagueSeasonPostSeasonScheduleUI::Apply(MyClub::Season::ScheduleManager& league) {
    scheduleMgr = &league;
    uiTournament->onItemSelect = Bind(this, &LeagueSeasonPostSeasonScheduleUI::OnItemSelect);
    uiTournament->Apply(league);
    OnItemSelect(std::min(league.seriesType(), MyClub::Season::SeriesType::PostSeason_S));  // after it, the final
}

void LeagueSeasonPostSeasonScheduleUI::OnItemSelect(MyClub::Season::SeriesType series) {
    uiTournament->SetSelectItem(series);
    auto schedule = scheduleMgr->postSeason.FindScheduleByMatchNo(series, 1);
    const bool isFirstAhead = schedule && schedule->firstTeam.bonusPoint > 0;
    UIUtil::SetText(text_Title, isFirstAhead ? Texts::gamesOfSeriesWithStart : Texts::gamesOfSeries,
                    MyClub::Utility::GetSeriesName(+series), schedule ? schedule->maxWinCount : 0);
    games = schedule ? schedule->GatherDisplayMatches() : MyClub::Season::MatchInfos();
    ShowPage(0);
}

void LeagueSeasonPostSeasonScheduleUI::ShowPage(int page) {
    curPage = std::clamp(page, 0, maxPage());
    LeagueSeasonScheduleMatchUI::Fill(matchItems, std::span(games).subspan(size_t(curPage) * matchItems.size()),
                                      scheduleMgr->userTeamTID());
    UIUtil::SetButtonEnabled(button_Prev, curPage > 0);
    UIUtil::SetButtonEnabled(button_Next, curPage < maxPage());
}

void LeagueSeasonPostSeasonScheduleUI::OnClickStep(int step) {
    AppSound::PlayUISound(UIEffectSound::Select);
    ShowPage(curPage + step);
}

void LeagueSeasonScheduleUI::Apply(MyClub::Season::ScheduleManager& league) {
    bool isPennantRace = league.scheduleInfo.isPennantRace();
    uiPennantRace->SetActive(isPennantRace);
    uiPostSeason->SetActive(!isPennantRace);
    isPennantRace ? uiPennantRace->Apply(league) : uiPostSeason->Apply(league);
}
