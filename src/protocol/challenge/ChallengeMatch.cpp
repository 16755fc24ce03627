#include "account/UserInfo.h"
#include "cards/utility/TeamUtility.h"
#include "facts/challenge/ChallengeManager.h"
#include "facts/match/ClosedBooks.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/challenge/Challenge.h"
#include "protocol/club/LadderMatches.h"
#include "protocol/match/KeptMatch.h"
#include "protocol/packets/ChallengePackets.h"

namespace Net::GProtocol {
namespace {
enum : uint16_t { challengeUnplayable = 1004, challengeOver };

ChallengeManager& Challenged() {
    ChallengeManager::changed.Raise();
    return ChallengeManager::Inst();
}

Match::xTeamLoadData DescribeSide(const E_RANKBREAKER_MATCHINFO& told, size_t side) {
    VERSUS_TEAM team = told.teams[side];
    team.teamTID = Manage::Utility::GetTeamTIDFromTeamGroupTID(team.teamTID);
    if (side != told.userSide) team.userID = 0;  // the computer plays for the ranker
    return OnRead_VERSUS_TEAM(team, told.sides, side);
}

Match::DataLoader Describe(const E_RANKBREAKER_MATCHINFO& told) {
    Match::DataLoader match;
    match.gameNo = told.gameNo;
    match.gameLevel = Match::GameLevel(Challenge::Weeks::gameLevel());
    match.startInning = Challenge::gameStartInning;
    match.endInning = Challenge::gameEndInning;
    match.stadiumTID = told.stadiumTID;
    match.weatherTID = told.weatherTID;
    match.timeTID = told.timeTID;
    match.temperature = told.temperature;
    match.awayTeamData = DescribeSide(told, +FieldType::Away);
    match.homeTeamData = DescribeSide(told, +FieldType::Home);
    return match;
}
}  // namespace

Result OnSend_R_RANKBREAKER_START(int rankerUID, int ticketUID) {
    return Request(R_RANKBREAKER_START{rankerUID, ticketUID});
}
Result OnSend_R_RANKBREAKER_CONTINUE(int rankerUID) { return Request(R_RANKBREAKER_CONTINUE{rankerUID}); }
Result OnSend_R_RANKBREAKER_END() { return Request(R_RANKBREAKER_END()); }

Result OnRecv_A_RANKBREAKER_START(PacketRead& packet) {
    A_RANKBREAKER_START answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    Challenged().weeks.freeCount = answer.freeCount;
    const auto ticket = OnRead_SPENT_ITEM(answer.ticketUID, answer.ticketCount);
    return ticket.isOK() ? result : ticket;
}

Result OnRecv_A_RANKBREAKER_CONTINUE(PacketRead& packet) {
    A_RANKBREAKER_CONTINUE answer;
    return Answer(packet, answer);
}

bool isChallengeOver(const Result& match) { return match.client() == challengeOver; }

Result OnRecv_E_RANKBREAKER_MATCHINFO(PacketRead& packet, bool& isContinue) {
    ShowWaiting(false);
    const auto told = ReadFields<E_RANKBREAKER_MATCHINFO>(packet);
    isContinue = told.isContinue;
    const auto match = Describe(told);
    Match::DataManager& data = *ChallengeManager::Inst().matchDataMgr;
    data.Destroy();
    data.gameContents.Reset();
    if (!match.ApplyMatchData(data)) return {0, challengeUnplayable};
    auto game = isContinue ? OnRead_KEPT_MATCH(told, match) : MakeShared<Match::GameLoader>();
    game->playInning = told.inning;
    game->playTypeBegin = game->playType = Match::PlayType(told.playType);
    data.ApplyGameLoader(game);
    data.ApplyGameMode(Match::GameMode::Challenge, Match::GameSubMode::Challenge_Ranker);
    data.moduleType = data.GetDefaultModuleType();
    if (!isContinue || !AreBooksClosed(*game, match.endInning)) return Result::OK();
    game->ApplyMatchResult(data);
    return {0, challengeOver};
}

Result OnRecv_A_RANKBREAKER_END(PacketRead& packet) {
    A_RANKBREAKER_END answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    ChallengeManager& challenge = Challenged();
    challenge.weeks.matchRankerUID = 0;
    Challenge::MatchReward reward{.myAddPoint = answer.addPoint,
                                  .moneyType = MoneyType(answer.moneyType),
                                  .totalReward = answer.basicSum + answer.bonusSum,
                                  .resultReward = answer.resultReward,
                                  .recordReward = answer.recordReward,
                                  .firstBonusPer = answer.isFirst ? answer.firstBonusPer : 0,
                                  .todayBonusPer = answer.isToday ? answer.todayBonusPer : 0};
    reward.SetTotalPoint(answer.totalPoint, challenge.weeks.season.GetMission(answer.rankerUID).get());
    Match::GameReward& gameReward = challenge.matchDataMgr->gameReward;
    gameReward.Clear();
    gameReward.reward = reward;
    gameReward.Complete();
    OnRead_GAMEMONEY({{answer.moneyType, answer.moneySubType, answer.money}}, UserInfo::Inst().accountMoney);
    return result;
}
}  // namespace Net::GProtocol

RECEIVE(A_RANKBREAKER_CLEAR) {
    auto result = Net::Answer(packet);
    if (result.isOK()) Net::GProtocol::Challenged().weeks.matchRankerUID = 0;
    return DataGlobalProtocol::OrShowFailure(result);
}
