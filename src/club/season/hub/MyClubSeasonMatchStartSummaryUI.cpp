#include "club/season/hub/MyClubSeasonMatchStartSummaryUI.h"

#include "cards/PlayerBase.h"
#include "cards/records/RecordUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "club/season/boards/schedule/LeagueSeasonTournamentUI.h"
#include "club/season/hub/RankingMaker.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/PageSnap.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SeasonSummaryRowUI)
COMPONENT(SeasonMatchUI)
RECORD(MyClubSeasonMatchStartSummaryUI::RecordListUI)
COMPONENT(MyClubSeasonMatchStartSummaryUI)

using namespace MyClub::Season;
using Manage::Utility::GetStringFormat;
using MyClub::Utility::scheduleMgr;

void SeasonSummaryRowUI::Apply(int teamTID, int rank, std::string_view name, std::string_view value) {
    uiTeam->Apply(teamTID);
    rank < 1 ? UIUtil::SetText(label_Rank, "-") : UIUtil::SetText(label_Rank, Texts::placeOfOpponent, rank);
    label_Rank->SetColorOption(rank == 1 ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
    UIUtil::SetText(label_Name, name);
    UIUtil::SetText(label_Value, value);
    sprite_MyTeam->SetActive(teamTID == scheduleMgr().userTeamTID());
}

void SeasonMatchUI::Apply(const MatchInfo* game, int userTeamTID) {
    SetActive(game);
    if (!game) return;
    const bool isHome = game->homeTeamID == userTeamTID;
    uiTeam->Apply(isHome ? game->awayTeamID : game->homeTeamID);
    UIUtil::SetText(label_Index, Texts::numberOfGame, game->roundNumber);
    UIUtil::SetText(label_Field, isHome ? Texts::playsAtHome : Texts::playsAway);
    label_Field->SetColorOption(isHome ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
}

void MyClubSeasonMatchStartSummaryUI::RecordListUI::Apply(RecordType recType, UnitEnum::PlayerRecord item,
                                                          int valueText) const {
    auto players = MyClub::Utility::GatherPlayerRecordList(recType, false);  // a count asks for no minimum
    auto valueOf = [item](auto& player) { return Manage::Record::Utility::GetRecordValue(item, player.record.get()); };
    std::ranges::stable_sort(players, std::greater(), valueOf);
    go_Empty->SetActive(players.empty());
    RankingMaker ranks;
    for (size_t i = 0; i < uiRecords.size(); ++i) {
        uiRecords[i]->SetActive(i < players.size());
        if (i >= players.size()) continue;
        const float value = valueOf(players[i]);
        uiRecords[i]->Apply(players[i].teamTID, ranks.GetRanking(value), players[i].pBase->name(),
                            GetStringFormat(valueText, Manage::Utility::GetMoneyText(int(value))));
    }
}

void MyClubSeasonMatchStartSummaryUI::Apply(ScheduleManager& league) {
    auto level = SeasonSettingDifficultTBL::GetData(league.level());
    const bool hasRace = level && level->gameCount > 0;
    uiButtonMove->SetActive(league.isGameReward());
    go_Empty->SetActive(!hasRace);
    go_scroll->SetActive(hasRace);
    if (!hasRace) {
        UIUtil::SetText(label_Empty,
                        league.isGameReward() ? Texts::leagueHasNoStandings : Texts::leagueOnlyForPractice);
        return uiBracket->Apply(league);
    }
    ApplyStandings(league);
    ApplyNextGames(league);
    uiRecordWin.Apply(RecordType::Pitcher, UnitEnum::PlayerRecord::P_Win, Texts::winsShort);
    uiRecordHomerun.Apply(RecordType::Batter, UnitEnum::PlayerRecord::B_Homerun, Texts::homeRunsShort);
}

void MyClubSeasonMatchStartSummaryUI::ApplyStandings(const ScheduleManager& league) {
    auto& teams = league.teamRanking.teamRanks;
    for (size_t i = 0; i < uiRanks.size(); ++i) {
        uiRanks[i]->SetActive(i < teams.size());
        if (i >= teams.size()) continue;
        const TeamRankInfo& team = *teams[i];
        uiRanks[i]->Apply(
            team.teamID, std::max(team.ranking, 1), Manage::Utility::GetTeamName(team.teamID, false, false),
            GetStringFormat(Texts::recordOfOpponent, team.winCount, team.drawCount, team.loseCount, team.winRate));
    }
}

// The player's games of this stage; none once it is over.
static std::optional<MatchInfos> GamesOfStage(ScheduleManager& league) {
    const ScheduleInfo& info = league.scheduleInfo;
    if (info.isPennantRaceResult() || (!info.isPennantRace() && info.isSeasonResult())) return {};
    MatchInfos games;
    if (info.isPennantRace())
        std::ranges::copy_if(league.pennantRace.matchSchedule.matchInfos, std::back_inserter(games),
                             [&](auto& game) { return game->Has(info.userTeamTID); });
    else if (auto series = league.postSeason.FindScheduleByUserMatch(info.seriesType))
        games = series->GatherDisplayMatches();
    return games;
}

void MyClubSeasonMatchStartSummaryUI::ApplyNextGames(ScheduleManager& league) {
    const auto stage = GamesOfStage(league);
    const MatchInfos games = stage.value_or(MatchInfos());
    const bool isEvent = league.isPlayAllStar() || league.isPlayHRDerby();  // before this round's own game
    for (int round = league.roundNumber() - isEvent; auto& slot : uiGames) {
        auto game = std::ranges::find(games, ++round, [](auto& each) { return each->roundNumber; });
        slot->Apply(game == games.end() ? nullptr : game->get(), league.userTeamTID());
    }
    go_NoGames->SetActive(std::ranges::none_of(uiGames, [](auto& slot) { return slot->isActive(); }));
    UIUtil::SetText(label_NoGames, stage ? Texts::lastGameOfStage : Texts::noGameLeft);
}

void MyClubSeasonMatchStartSummaryUI::OnTab(bool isOn) {
    const int page = int(std::ranges::find_if(tabs, [](auto& tab) { return tab->isOn(); }) - tabs.begin());
    if (!isOn || currentPage == page) return;
    currentPage = page;
    AppSound::PlayUISound(UIEffectSound::Select);
    scrollSnap->GoToPage(page);
}

void MyClubSeasonMatchStartSummaryUI::OnPageChanging(int page) {
    currentPage = page;
    tabs[size_t(page)]->SetOn(true);
}

void MyClubSeasonMatchStartSummaryUI::OnClickMove() {
    constexpr int firstOfLeaders = 2;
    AppSound::PlayUISound(UIEffectSound::Ok);
    const bool showsLeaders = go_scroll->Active() && currentPage >= firstOfLeaders;
    onClickSubScene(showsLeaders ? MyClubSubScene::Type::SeasonRecord : MyClubSubScene::Type::SeasonInfo);
}
