#include "protocol/club/LadderMatches.h"

#include "account/UserInfo.h"
#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cards/items/ItemManager.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/club/ClientNotifications.h"
#include "facts/club/coach/CoachUtility.h"
#include "facts/club/equipment/EquipUtility.h"
#include "facts/decks/TeamDeckUtility.h"
#include "facts/match/ClosedBooks.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "foundation/settings/GameSetting.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/club/ClubRecords.h"
#include "protocol/match/KeptMatch.h"
#include "protocol/match/VersusMatch.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/PlacementPackets.h"
#include "protocol/quickmatch/MatchReport.h"

namespace Net::GProtocol {
namespace {
using MyClub::LadderType;

enum : uint16_t { ladderMatchUnplayable = 1003, ladderMatchOver };

Match::DataManager& LadderMatch() { return *Club().ladders.matchDataMgr; }

void SetRules(Match::DataLoader& match, PlayRuleType rule, int stadiumTID) {
    match.stadiumTID = stadiumTID;
    match.isTieBreaking = rule == PlayRuleType::TieBreaking;
    if (auto length = PlayTypeSettingTBL::GetData(rule)) {
        match.startInning = length->startInning;
        match.endInning = length->endInning;
    }
}

Match::DataLoader Describe(const MyClub::LadderInfo& ladder) {
    Match::DataLoader match;
    match.gameNo = ladder.record.gameCount();
    match.seasonNo = Club().ladders.seasonNo;
    match.gameLevel = Match::GameLevel::User;
    return match;
}

void ReadSeasonRecords(const VERSUS_SEASON_RECORDS& records, const Match::DataLoader& match, Match::GameLoader& game) {
    auto read = [](const VERSUS_SEASON_RECORDS::Side& told, const Match::xTeamLoadData& team,
                   Match::xTeamLoadInfo& side) {
        OnRead_A_SEASON_PLAYER_RECORD_MYCLUB(told.batters, false, team.players, side);
        OnRead_A_SEASON_PLAYER_RECORD_MYCLUB(told.pitchers, true, team.players, side);
    };
    read(records.sides[+FieldType::Away], match.awayTeamData, game.awayTeamInfo);
    read(records.sides[+FieldType::Home], match.homeTeamData, game.homeTeamInfo);
}

Match::DataLoader DescribeHighlight(int stadiumTID) {
    auto match = Describe(Club().ladders.highlight);
    SetRules(match, PlayRuleType::Inning9, stadiumTID);
    return match;
}

MyClub::LadderMatchTeam TeamOf(LadderType type, const VERSUS_TEAM& told, FieldType side) {
    MyClub::LadderMatchTeam team{.userKey = told.userID,
                                 .teamTID = told.teamTID,
                                 .emblem = told.emblemTID,
                                 .name = told.teamName,
                                 .pitcher = LadderMatch().teamMgr.GetTeam(side)->startPitcher(),
                                 .pitcherIdx = told.starter};
    team.rank.SetRank(+type, told.ladderRank, told.winPoint);
    return team;
}

// It becomes the match that is played next. The game plays those of the highlight ladder by itself.
Result Apply(LadderType type, const Match::DataLoader& match, Shared<Match::GameLoader> standing,
             const VERSUS_TEAM& away, const VERSUS_TEAM& home, bool isSkip) {
    const bool isAction = type == LadderType::Action;
    Match::DataManager& data = LadderMatch();
    data.Destroy();
    if (!match.ApplyMatchData(data)) return {0, ladderMatchUnplayable};
    standing->playTypeBegin = standing->playType = isAction ? Match::PlayType::Play : Match::PlayType::Simulation;
    data.ApplyGameLoader(std::move(standing));
    data.ApplyGameMode(Match::GameMode::MyClub, Match::GameSubMode::MyClub_Ladder);
    data.moduleType = isAction ? Match::PlayModuleType::NetPlay : Match::PlayModuleType::SingleSimulation;
    data.gameContents.isMyClubSkipHighlight = isSkip;
    Club().ladders.GetLadder(+type).matchInfo = {.ladderType = type,
                                                 .stadiumID = match.stadiumTID,
                                                 .awayTeam = TeamOf(type, away, FieldType::Away),
                                                 .homeTeam = TeamOf(type, home, FieldType::Home),
                                                 .useHighlightSkip = isSkip};
    return Result::OK();
}

template <class Records>
std::vector<MATCH_SEASON_RECORD> SeasonRecordsOf(const Records& records) {
    std::vector<MATCH_SEASON_RECORD> packed;
    for (auto& record : records) {
        packed.push_back({record->uniqueID});
        std::ranges::copy(record->record, packed.back().values.begin());
    }
    return packed;
}

void ReadPlayerExp(const std::vector<VERSUS_PLAYER_EXP>& players, Match::GameReward& reward) {
    for (auto [cardUID, gained] : players) {
        auto card = Club().roster->FindCard(cardUID);
        if (!card || !card->myClubInfo) continue;
        MyClub::Training& training = card->myClubInfo->training;
        const int before = training.exp;
        training.AddExp(gained);
        reward.AddPlayerExp(card, training.exp - before, training.exp, 0);
    }
    reward.SortPlayerExpByAdd();
    using enum Notification::Type;
    DataCenter::Utility::CheckClientNotifications({C_MyClubExpMax_Lineup, C_MyClubTrainingMax_Inven});
}

template <class Booked>
void ReadPay(const Booked& told, MyClub::LadderInfo& ladder, Match::GameReward& reward) {
    using enum Match::GameReward::Type;
    reward.Clear();
    ReadPlayerExp(told.players, reward);
    OnRead_E_MATCH_REWARD(told.rewards, reward);
    OnRead_MATCH_EXP(told.accountExp, reward);
    reward.SetReward(MyClubRankPoint_Remain, told.winPoint);
    reward.SetRewardPer(MyClubReward_Mastery, told.masteryPercent);
    ladder.SetCurrRank(told.ladderRank, told.winPoint);
    MyClubManager::changed.Raise();
    OnRead_GAMEMONEY(told.wallet, UserInfo::Inst().accountMoney);
}
}  // namespace

Match::xTeamLoadData OnRead_VERSUS_TEAM(const VERSUS_TEAM& told, const MATCH_SIDES& sides, size_t side) {
    Match::xTeamLoadData team{.userID = told.userID,
                              .emblemTID = told.emblemTID,
                              .teamTID = told.teamTID,
                              .teamName = told.teamName,
                              .isUserTeam = told.userID == UserInfo::Inst().accountID(),
                              .teamUniformTID = told.wear.uniformTID,
                              .starter = told.starter,
                              .countryCode = told.countryCode,
                              .teamDecks = OnRead_A_MATCH_TEAMDECK(sides.decks[side]),
                              .players = OnRead_A_MATCH_PLAYER_LIST_MYCLUB(sides.players[side])};
    if (auto row = TeamListTBL::GetData(team.teamTID); row && !team.teamUniformTID)
        team.teamUniformTID = row->teamUniform;
    MyClub::Utility::AddCoachBonus(OnRead_A_STAFF_MYCLUB(sides.staff[side]), team.players);
    MyClub::Utility::AddEquipBonus(MyClub::PlayerStatus::Uniform, told.wear.uniformEffectTID, team.players);
    MyClub::Utility::AddEquipBonus(MyClub::PlayerStatus::Patch, told.wear.patchEffectTID, team.players);
    TeamDeckUtility::AddDeckBonus(team.teamDecks, team.players);
    return team;
}

bool isNobodyFound(const Result& join) { return join.returnCode() == ReturnCode::S_VERSUS_HIGHLIGHT_MATCHING_FAIL; }
bool isLadderMatchOver(const Result& resumed) { return resumed.client() == ladderMatchOver; }

Result OnRecv_A_VERSUS_HIGHLIGHT_Q_JOIN(PacketRead& packet) {
    NoFields head;
    auto result = Answer(packet, head);
    if (!result.isOK() || isNobodyFound(result)) return result;
    const auto answer = ReadFields<A_VERSUS_HIGHLIGHT_Q_JOIN>(packet);
    if (auto ticket = OnRead_SPENT_ITEM(answer.skipItemUID, answer.skipItemCount); !ticket.isOK()) return ticket;

    const auto& [away, home] = answer.teams;
    auto match = DescribeHighlight(answer.stadiumTID);
    match.awayTeamData = OnRead_VERSUS_TEAM(away, answer.sides, +FieldType::Away);
    match.homeTeamData = OnRead_VERSUS_TEAM(home, answer.sides, +FieldType::Home);
    match.awayRecord = OnRead_A_TEAM_RECENT_RECORD_MYCLUB(answer.recentGames[!answer.isAwayFirst]);
    match.homeRecord = OnRead_A_TEAM_RECENT_RECORD_MYCLUB(answer.recentGames[answer.isAwayFirst != 0]);
    auto game = MakeShared<Match::GameLoader>();
    game->playInning = match.startInning;
    ReadSeasonRecords(answer.seasonRecords, match, *game);
    if (auto applied = Apply(LadderType::Highlight, match, game, away, home, answer.isSkip); !applied.isOK())
        return applied;
    GameSetting::UpdateSetting(SettingType::VersusReplaySkip, answer.isSkip);
    return result;
}

Result OnRecv_A_VERSUS_HIGHLIGHT_MATCH_CONTINUE(PacketRead& packet) {
    A_VERSUS_HIGHLIGHT_MATCH_CONTINUE kept;
    auto result = Answer(packet, kept);
    if (!result.isOK()) return result;

    auto& user = UserInfo::Inst();
    const MyClub::LadderRank& rank = Club().ladders.highlight.curRank;
    kept.user.userID = user.accountID();
    kept.user.teamName = user.accountName();
    kept.user.ladderRank = rank.rank;
    kept.user.winPoint = rank.winPoint;
    const bool isHome = kept.userSide == +FieldType::Home;
    const VERSUS_TEAM &away = isHome ? kept.opponent : kept.user, &home = isHome ? kept.user : kept.opponent;

    auto match = DescribeHighlight(kept.stadiumTID);
    match.weatherTID = kept.weatherTID;
    match.timeTID = kept.timeTID;
    match.awayTeamData = OnRead_VERSUS_TEAM(away, kept.sides, +FieldType::Away);
    match.homeTeamData = OnRead_VERSUS_TEAM(home, kept.sides, +FieldType::Home);
    auto game = OnRead_KEPT_MATCH(kept, match);
    ReadSeasonRecords(kept.seasonRecords, match, *game);
    result = Apply(LadderType::Highlight, match, game, away, home, kept.isSkip);
    if (!result.isOK() || !AreBooksClosed(*game, match.endInning)) return result;
    game->ApplyMatchResult(LadderMatch());
    return HasReel(LadderMatch()) ? result : Result{0, ladderMatchOver};
}

Result OnSend_R_VERSUS_HIGHLIGHT_MATCH_END() {
    const Match::GameResult& game = LadderMatch().gameResult;
    if (!game.isValid()) return Result::Failed();
    const bool isHome = Club().ladders.highlight.matchInfo.IsHome();
    const int lead = isHome ? game.homeDeltaScore() : game.awayDeltaScore();
    const TeamRecord& own = isHome ? *game.homeTeamRecord : *game.awayTeamRecord;
    using Report = R_VERSUS_HIGHLIGHT_MATCH_END;
    return Request(Report{.userSide = isHome,
                          .awayScore = int16_t(game.awayScore()),
                          .homeScore = int16_t(game.homeScore()),
                          .outcome = lead > 0   ? Report::won
                                     : lead < 0 ? Report::lost
                                                : Report::drawn,
                          .decisions = {game.winPitcherTID, game.losePitcherTID, game.savePitcherTID},
                          .batters = SeasonRecordsOf(own.batterRecords),
                          .pitchers = SeasonRecordsOf(own.pitcherRecords)});
}

Result OnRecv_A_VERSUS_HIGHLIGHT_MATCH_END(PacketRead& packet) {
    A_VERSUS_HIGHLIGHT_MATCH_END answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    Match::GameReward& reward = LadderMatch().gameReward;
    ReadPay(answer, Club().ladders.highlight, reward);
    for (auto& item : answer.items) reward.items.push_back({item.itemTID, item.count});
    reward.Complete();
    return result;
}

Shared<Match::GameLoader> OnRead_MATCH_ENTER(const E_NETWORKMATCH_MATCH_ENTER_MYCLUB& told, Match::DataLoader& match) {
    const auto& [away, home] = told.teams;
    const MATCH_SIDES sides{told.players, told.staff, told.decks};
    SetRules(match, PlayTypeSettingTBL::ConvertPlayType(told.innings), told.stadiumTID);
    match.weatherTID = told.weatherTID;
    match.timeTID = told.timeTID;
    match.awayTeamData = OnRead_VERSUS_TEAM(away, sides, +FieldType::Away);
    match.homeTeamData = OnRead_VERSUS_TEAM(home, sides, +FieldType::Home);
    match.awayRecord = OnRead_A_TEAM_RECENT_RECORD_MYCLUB(told.recentGames[+FieldType::Away]);
    match.homeRecord = OnRead_A_TEAM_RECENT_RECORD_MYCLUB(told.recentGames[+FieldType::Home]);
    auto game = MakeShared<Match::GameLoader>();
    game->isNetMode = true;
    game->playInning = told.inning;
    game->awayTeamInfo.pitchCount = away.pitchCount;
    game->homeTeamInfo.pitchCount = home.pitchCount;
    game->userPlayPattern = OnRead_A_MATCH_PLAYPATTERN(told.pattern);
    game->gameSituation = OnRead_E_MATCH_GAME_RESULT_SITUATION(told.situations);
    ReadSeasonRecords(told.seasonRecords, match, *game);
    return game;
}

Result OnRecv_E_NETWORKMATCH_MATCH_ENTER_MYCLUB(PacketRead& packet) {
    const auto told = ReadFields<E_NETWORKMATCH_MATCH_ENTER_MYCLUB>(packet);
    auto match = Describe(Club().ladders.action);
    auto game = OnRead_MATCH_ENTER(told, match);
    return Apply(LadderType::Action, match, game, told.teams[+FieldType::Away], told.teams[+FieldType::Home], false);
}

Result OnRecv_E_NETWORKMATCH_MATCH_END_MYCLUB(PacketRead& packet) {
    const auto told = ReadFields<E_NETWORKMATCH_MATCH_END_MYCLUB>(packet);
    Match::GameReward& reward = LadderMatch().gameReward;
    ReadPay(told, Club().ladders.action, reward);
    reward.SetReward(Match::GameReward::Type::MyClubReward_Remain,
                     int(UserInfo::Inst().accountMoney.GetValue(MoneyType::Gold)));
    reward.Complete();
    return Result::OK();
}

Result OnSend_R_VERSUS_PLACEMENT_MATCH_START(LadderType type) {
    return Request(R_VERSUS_PLACEMENT_MATCH_START{{uint8_t(type)}});
}

// The game has built the match itself.
Result OnRecv_A_VERSUS_PLACEMENT_MATCH_START(PacketRead& packet) {
    A_VERSUS_PLACEMENT_MATCH_START answer;
    return Answer(packet, answer);
}

void ReportPlacementMatch(LadderType type) {
    const Match::GameResult& game = LadderMatch().gameResult;
    const MyClub::LadderMatchInfo& match = Club().ladders.GetLadder(+type).matchInfo;
    const Result sent = Request(
        R_VERSUS_PLACEMENT_MATCH_END{.ladderType = uint8_t(type),
                                     .userSide = +match.GetUserField(),
                                     .opTeamTID = match.IsHome() ? match.awayTeam.teamTID : match.homeTeam.teamTID,
                                     .awayScore = int16_t(game.awayScore()),
                                     .homeScore = int16_t(game.homeScore())},
        Waiting::Hidden);
    if (!sent.isOK()) LadderMatch().gameReward.Complete(sent);
}

Result OnRecv_A_VERSUS_PLACEMENT_MATCH_END(PacketRead& packet) {
    A_VERSUS_PLACEMENT_MATCH_END answer;
    auto result = Answer(packet, answer, Waiting::Hidden);
    Match::GameReward& reward = LadderMatch().gameReward;
    reward.Clear();
    reward.Complete(result);
    if (!result.isOK()) return result;
    OnRead_E_MATCH_REWARD(answer.rewards, reward);
    OnRead_MATCH_EXP(answer.accountExp, reward);
    const auto& match = answer.match;
    ChangedClub().placementMatchRec.Set(LadderType(answer.ladderType), {match.matchNo, match.result, match.opTeamTID,
                                                                        match.awayScore, match.homeScore});
    return result;
}

E_VERSUS_PLACEMENT_RESULT OnRecv_E_VERSUS_PLACEMENT_RESULT(PacketRead& packet) {
    return ReadFields<E_VERSUS_PLACEMENT_RESULT>(packet);
}
}  // namespace Net::GProtocol
