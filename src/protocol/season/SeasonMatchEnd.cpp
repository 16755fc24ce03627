// The round's report, and what the club gets for its game.
#include "account/UserInfo.h"
#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cards/records/TeamRecord.h"
#include "facts/club/ClientNotifications.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/awards/AwardPointTables.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "protocol/quickmatch/MatchReport.h"
#include "protocol/season/SeasonMatch.h"

namespace Net::GProtocol {
namespace {
using MyClub::Season::MatchPlaying;
using MyClub::Utility::scheduleMgr;

N_SEASON_MATCH_END RecordsOfOtherGames(const MatchPlaying& round) {
    N_SEASON_MATCH_END notice;
    for (auto& play : round.roundMatches) {
        if (play.matchInfo->isUserMatch) continue;
        for (auto& team : {play.matchResult.homeTeamRecord, play.matchResult.awayTeamRecord}) {
            std::ranges::copy(PackRecords(team->pitcherRecords), std::back_inserter(notice.pitchers));
            std::ranges::copy(PackRecords(team->batterRecords), std::back_inserter(notice.batters));
        }
    }
    return notice;
}

R_SEASON_MATCH_END ScoresOfOtherGames(const MatchPlaying& round) {
    R_SEASON_MATCH_END request;
    if (round.mvpRecord && round.mvpRecord->teamTID == scheduleMgr().userTeamTID())
        request.mvpCardTID = round.mvpRecord->cardTID;
    for (auto& play : round.roundMatches) {
        if (play.matchInfo->isUserMatch) continue;
        const Match::GameResult& game = play.matchResult;
        request.otherGames.push_back({play.matchInfo->awayTeamID, play.matchInfo->homeTeamID,
                                      uint16_t(game.awayScore()), uint16_t(game.homeScore()), game.awayStarterTID,
                                      game.homeStarterTID});
    }
    return request;
}

// What he did in the club's game: of those who learned as much, the best of it come first.
int PointsOf(const PlayerBase& card) {
    const MyClub::Season::MatchPlay* own = scheduleMgr().GetUserMatchPlay();
    if (!own) return 0;
    int points = 0;
    for (auto& team : {own->matchResult.awayTeamRecord, own->matchResult.homeTeamRecord}) {
        if (!team || team->teamTID != scheduleMgr().userTeamTID()) continue;
        if (auto batting = team->FindBatterRecord(card.cardUID, 0))
            points += SeasonGameMvpPointTBL::GetGamePlayPoint(*batting);
        if (auto pitching = team->FindPitcherRecord(card.cardUID, 0))
            points += SeasonGameMvpPointTBL::GetGamePlayPoint(*pitching);
    }
    return points;
}

// The reward lists lineup and farm, with what each card really gained: a full one learns no more.
void OnRead_SEASON_CARD_STATE(const std::vector<SEASON_CARD_STATE>& block, Match::GameReward& reward) {
    const Roster& roster = *DataCenter::Inst::myClubMgr->roster;
    std::map<int, int> gains;
    for (auto& told : block) {
        auto card = roster.FindCard(told.cardUID);
        if (!card || !card->myClubInfo) continue;
        MyClub::Training& training = card->myClubInfo->training;
        const int before = training.exp;
        training.AddExp(told.addExp);
        gains[told.cardUID] = std::max(training.exp - before, 0);
        card->useStamina = told.usedStamina;
        card->fatigue = told.fatigue;
    }
    for (auto list : {RosterType::Lineup, RosterType::Storage})
        for (auto& card : roster.GetPlayers(list))
            reward.AddPlayerExp(card, gains[card->cardUID], card->myClubInfo ? card->myClubInfo->training.exp : 0,
                                -PointsOf(*card));
    reward.SortPlayerExpByAdd();
    using enum Notification::Type;
    DataCenter::Utility::CheckClientNotifications({C_MyClubExpMax_Lineup, C_MyClubTrainingMax_Inven});
}
}  // namespace

Result OnSend_R_SEASON_MATCH_END() {
    constexpr uint16_t roundUnfinished = 1001;
    const MatchPlaying& round = scheduleMgr().pennantRace.matchPlaying;
    if (!round.IsRoundEnd()) return {0, roundUnfinished};
    if (auto result = Send(RecordsOfOtherGames(round)); !result.isOK()) return result;
    return Request(ScoresOfOtherGames(round));
}

void OnRead_SEASON_MATCH_END(const SEASON_MATCH_PAY& pay, MyClub::Season::SeriesType nextSeries, int nextRound) {
    MyClub::Utility::seasonMgr().SetGameCount(pay.gameCount, pay.addGameCount);
    OnRead_GAMEMONEY(pay.wallet, UserInfo::Inst().accountMoney);
    Match::GameReward reward;
    OnRead_E_MATCH_REWARD(pay.rewards, reward);
    OnRead_MATCH_EXP(pay.accountExp, reward);
    OnRead_SEASON_CARD_STATE(pay.cards, reward);

    scheduleMgr().Next(nextSeries, nextRound, true);
    scheduleMgr().scheduleInfo.matchState = MyClub::Season::MatchState::Result;
    ShowOwnGame(std::move(reward));
}

void ShowOwnGame(Match::GameReward reward) {
    const MyClub::Season::MatchPlay* own = scheduleMgr().GetUserMatchPlay();
    if (!own) return;
    Match::DataManager& data = *scheduleMgr().matchDataMgr;
    data.Destroy();
    data.gameResult = own->matchResult;
    data.gameReward = std::move(reward);
    data.gameReward.Complete();
    for (auto& team : {own->awayTeam, own->homeTeam})
        if (team) data.teamMgr.AddTeam(team);
}

Result OnRecv_A_SEASON_MATCH_END(PacketRead& packet) {
    A_SEASON_MATCH_END answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    scheduleMgr().Result(answer.seriesRank, answer.pennantRaceRank, answer.isPostSeason);
    OnRead_SEASON_MATCH_END(answer.pay, MyClub::Season::SeriesType(answer.nextSeriesType), answer.nextRound);
    return result;
}
}  // namespace Net::GProtocol
