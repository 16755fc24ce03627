// From the service's description of the club's game to a match that can be played.
#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "cards/tables/PlayerTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/utility/StatUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/PromoteUtility.h"
#include "facts/club/coach/CoachUtility.h"
#include "facts/club/equipment/EquipUtility.h"
#include "facts/decks/TeamDeckUtility.h"
#include "facts/match/ClosedBooks.h"
#include "facts/match/DataLoader.h"
#include "facts/match/GameData.h"
#include "facts/match/GameEndRules.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/GameLengthRules.h"
#include "facts/season/tables/SeasonPlayerTrainingTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "net/Request.h"
#include "protocol/match/KeptMatch.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "protocol/season/SeasonMatch.h"
#include "runtime/base/Clock.h"
#include "texts/SeasonGame.h"

namespace Net::GProtocol {
namespace {
using MyClub::Utility::scheduleMgr;

enum : uint16_t { awayTeamUnknown = 1001, homeTeamUnknown, matchUnplayable = 1004, matchOver, matchTold };

Action<const OpenGame&> tellOpenGame;

bool IsAllStar(const SEASON_MATCH_TERMS& terms) {
    auto team = TeamListTBL::GetData(terms.teamTID[+FieldType::Home]);
    return team && team->isAllStar();
}

Match::PlayStyle ConvertByteToPlayStyle(uint8_t code) {
    return code <= +Match::PlayStyle::Defense ? Match::PlayStyle(code) : Match::PlayStyle::All;
}

// The game is open and paid for by now, so the service's count holds.
void SpendTicket(int ticketUID, int left) {
    auto& items = ItemManager::Inst();
    auto ticket = items.GetItemByUID(ticketUID);
    if (!ticket) return;
    const int64_t spent = ticket->itemCount() - left;
    spent > 0 ? void(items.UseItem(ticketUID, spent)) : items.AddCount(ticketUID, -spent);
}

void OnRead_A_SEASON_MATCH_AI_PLAYER(int teamTID, std::span<Match::xPlayerData> players) {
    const int level = scheduleMgr().level();
    const auto lineup = scheduleMgr().scheduleInfo.seasonCalendar().lineup(teamTID);
    for (auto& player : players) {
        auto row = std::ranges::find(lineup, player.cardTID, &SeasonLineupData::cardTID);
        if (row == lineup.end()) continue;
        StatUnit skills;
        for (int skillTID : row->attributeTIDs) MyClub::Utility::GetAttributeStat(skillTID, skills);
        Manage::Utility::SetAddStat(MyClub::PlayerStatus::Attribute, skills, player);

        auto design = PlayerTBL::GetData(player.cardTID);
        if (!design) continue;
        const bool isPitcher = PlayerDefinePositionIdTBL::IsPitcher(design->mainposition);
        if (auto training = SeasonPlayerTrainingTBL::GetTraining(level, isPitcher)) {
            player.trainingCount = training->trainingCount;
            player.SetAddStat(+MyClub::PlayerStatus::Training, training->addStats);
        }
    }
}

std::vector<Match::xTeamRecentRecord> OnRead_A_SEASON_RECENT_RECORD(int teamTID) {
    constexpr int shown = 5, won = 0, lost = 1, drawn = 2;
    std::vector<Match::xTeamRecentRecord> games;
    auto* schedule = scheduleMgr().GetMatchSchedule(scheduleMgr().seriesType(), 1);
    for (int ago = shown; schedule && ago > 0; --ago) {
        auto game = schedule->GetRoundMatch(scheduleMgr().roundNumber() - ago, teamTID);
        if (!game || !game->isMatchEnd) continue;
        const int lead = (game->homeTeamScore - game->awayTeamScore) * (game->homeTeamID == teamTID ? 1 : -1);
        const int state = lead > 0 ? won : lead < 0 ? lost : drawn;
        games.push_back({{game->awayTeamID, game->homeTeamID, game->awayTeamScore, game->homeTeamScore, state},
                         (Clock::Now() - TimeSpan::FromSeconds(3600.0 * ago)).toOle()});  // only their order counts
    }
    return games;
}

// The player leads his division's side. Everybody is on a new card, so nothing of any club goes with him.
Match::xTeamLoadData OnRead_SEASON_ALLSTAR_TEAM(const SEASON_MATCH_TERMS& terms, const MATCH_SIDES& sides,
                                                size_t side) {
    const int teamTID = terms.teamTID[side];
    Match::xTeamLoadData team{.userID = teamTID,
                              .emblemTID = UserEmblemListTBL::GetAITID(),
                              .teamTID = teamTID,
                              .teamName = Manage::Utility::GetTeamName(teamTID, false, false),
                              .isUserTeam = terms.userSide == side,
                              .teamUniformTID = TeamListTBL::GetData(teamTID)->teamUniform,
                              .players = OnRead_A_MATCH_PLAYER_LIST_MYCLUB(sides.players[side])};
    if (team.isUserTeam) team.userID = UserInfo::Inst().account.accountID;
    return team;
}

// A side with all that its club adds to its players.
Match::xTeamLoadData OnRead_SEASON_MATCH_TEAM(const SEASON_MATCH_TERMS& terms, const MATCH_SIDES& sides,
                                              FieldType fieldType) {
    const auto side = size_t(fieldType);
    if (IsAllStar(terms)) return OnRead_SEASON_ALLSTAR_TEAM(terms, sides, side);
    Match::xTeamLoadData team{.userID = terms.teamTID[side],
                              .emblemTID = UserEmblemListTBL::GetAITID(),
                              .teamTID = terms.teamTID[side],
                              .teamName = Manage::Utility::GetString(Texts::computersName),
                              .isUserTeam = terms.userSide == side,
                              .starter = terms.starter[side],
                              .teamDecks = OnRead_A_MATCH_TEAMDECK(sides.decks[side]),
                              .players = OnRead_A_MATCH_PLAYER_LIST_MYCLUB(sides.players[side])};
    if (auto row = TeamListTBL::GetData(team.teamTID)) team.teamUniformTID = row->teamUniform;
    if (team.isUserTeam) {
        auto& user = UserInfo::Inst();
        team.userID = user.account.accountID;
        team.emblemTID = user.emblemTID();
        team.teamName = user.account.accountName;
        if (terms.wear.uniformTID > 0) team.teamUniformTID = terms.wear.uniformTID;
        MyClub::Utility::AddEquipBonus(MyClub::PlayerStatus::Uniform, terms.wear.uniformEffectTID, team.players);
        MyClub::Utility::AddEquipBonus(MyClub::PlayerStatus::Patch, terms.wear.patchEffectTID, team.players);
    } else {
        OnRead_A_SEASON_MATCH_AI_PLAYER(team.teamTID, team.players);
    }
    MyClub::Utility::AddCoachBonus(OnRead_A_STAFF_MYCLUB(sides.staff[side]), team.players);
    TeamDeckUtility::AddDeckBonus(team.teamDecks, team.players);
    return team;
}

Match::DataLoader DescribeSeasonMatch(const SEASON_MATCH_TERMS& terms, const MATCH_SIDES& sides, PlayRuleType rule) {
    auto& schedule = scheduleMgr();
    Match::DataLoader match;
    match.isAllStar = IsAllStar(terms);
    match.gameNo = schedule.GetMatchPlayNo();
    match.weatherTID = terms.weather.weatherTID;
    match.timeTID = terms.weather.timeTID;
    match.temperature = terms.weather.temperature;
    match.playStyle = schedule.playStyle;
    match.passInning = schedule.passInning;
    match.stadiumTID = Manage::Utility::GetStadiumTIDFromTeamTID(terms.teamTID[+FieldType::Home]);
    if (auto level = SeasonSettingDifficultTBL::GetData(schedule.level()))
        match.gameLevel = Match::GameLevel(level->aiLevel);
    if (auto length = PlayTypeSettingTBL::GetData(rule)) {
        match.startInning = length->startInning;
        match.endInning = length->endInning;
    }
    match.awayTeamData = OnRead_SEASON_MATCH_TEAM(terms, sides, FieldType::Away);
    match.homeTeamData = OnRead_SEASON_MATCH_TEAM(terms, sides, FieldType::Home);
    match.awayRecord = OnRead_A_SEASON_RECENT_RECORD(match.awayTeamData.teamTID);
    match.homeRecord = OnRead_A_SEASON_RECENT_RECORD(match.homeTeamData.teamTID);
    return match;
}

// It becomes the match that is played next.
Result ApplySeasonMatch(const Match::DataLoader& match, Shared<Match::GameLoader> standing) {
    auto& schedule = scheduleMgr();
    auto isKnown = [&](int teamTID) { return match.isAllStar || schedule.teamMgr.FindTeam(teamTID); };
    if (!isKnown(match.awayTeamData.teamTID)) return {0, awayTeamUnknown};
    if (!isKnown(match.homeTeamData.teamTID)) return {0, homeTeamUnknown};
    Match::DataManager& data = *schedule.matchDataMgr;
    if (!match.ApplyMatchData(data)) return {0, matchUnplayable};
    data.ApplyGameLoader(std::move(standing));
    GameData::OnMatchMode(schedule.matchDataMgr, Match::GameMode::MyClub, Match::GameSubMode::MyClub_Season);
    if (data.isQuickPlay()) return Result::OK();
    for (auto side : {FieldType::Away, FieldType::Home}) MyClub::Utility::BuildSeasonPlayerRecords(data, side);
    return Result::OK();
}

Row<PlayTypeSettingData> LengthOfNextGame() {
    auto& schedule = scheduleMgr();
    return MyClub::Season::LengthOfGame(schedule.level(), schedule.seriesType(), schedule.roundNumber());
}

Result OnRead_SEASON_MATCH_CONTINUE(const A_SEASON_MATCH_CONTINUE& kept) {
    auto& schedule = scheduleMgr();
    const Match::PlayType begin = ConvertByteToPlayType(kept.terms.playType);
    const Match::PlayStyle style = ConvertByteToPlayStyle(kept.terms.playStyle);
    // Who only bats or only pitches must get his halves back, also when it was broken off in one that played itself.
    const bool isAsItBegan = begin == Match::PlayType::Simulation || style != Match::PlayStyle::All;
    schedule.ApplyPlayType(begin, isAsItBegan ? begin : ConvertByteToPlayType(kept.playType), style, kept.terms.isSkip);
    auto match = DescribeSeasonMatch(kept.terms, kept.sides, LengthOfNextGame()->playRuleType());
    match.stadiumTID = kept.stadiumTID;

    const auto game = OnRead_KEPT_MATCH(kept, match);
    game->playTypeBegin = begin;
    game->playType = schedule.playType();
    if (auto result = ApplySeasonMatch(match, game); !result.isOK() || !AreBooksClosed(*game, match.endInning))
        return result;
    Match::DataManager& data = *schedule.matchDataMgr;
    game->ApplyMatchResult(data);
    data.gameResult.awayStarterTID = data.teamMgr.awayTeam()->startPitcher()->cardTID();
    data.gameResult.homeStarterTID = data.teamMgr.homeTeam()->startPitcher()->cardTID();
    if (HasReel(data)) return Result::OK();
    schedule.scheduleInfo.matchState = MyClub::Season::MatchState::Finish;
    return {0, matchOver};
}

OpenGame StandingOf(const KEPT_MATCH& kept) {
    OpenGame game{.inning = kept.inning, .isBottom = kept.inningType == +Match::InningType::Bottom};
    for (auto& half : kept.scores)
        (half.inningType == +Match::InningType::Top ? game.awayRuns : game.homeRuns) += half.runs;
    game.isOver = Match::GameEndRules::IsGameEnd(
        {game.inning, game.isBottom, kept.count.outs, game.awayRuns, game.homeRuns}, LengthOfNextGame()->endInning);
    return game;
}
}  // namespace

uint8_t ConvertPlayTypeToByte(Match::PlayType type) {
    return type == Match::PlayType::Simulation ? playedBySimulation
           : type == Match::PlayType::Quick    ? playedQuickly
                                               : playedByHand;
}

Match::PlayType ConvertByteToPlayType(uint8_t code) {
    using enum Match::PlayType;
    return code == playedBySimulation ? Simulation : code == playedQuickly ? Quick : Play;
}

bool isMatchOpen(const Result& start) { return start.returnCode() == ReturnCode::E_SEASON_IS_EXISTS_MATCH; }
bool isMatchOver(const Result& resumed) { return resumed.client() == matchOver; }
bool isMatchTold(const Result& resumed) { return resumed.client() == matchTold; }

Result OnSend_R_SEASON_ACTION_PLAY() { return Request(R_SEASON_ACTION_PLAY()); }
Result OnSend_R_SEASON_HIGHLIGHT_PLAY() { return Request(R_SEASON_HIGHLIGHT_PLAY()); }

Result OnSend_R_SEASON_MATCH_CONTINUE() {
    tellOpenGame = {};
    return Request(R_SEASON_MATCH_CONTINUE());
}

Result AskForOpenGame(Action<const OpenGame&> tell) {
    auto result = Request(R_SEASON_MATCH_CONTINUE());
    if (result.isOK()) tellOpenGame = std::move(tell);
    return result;
}

Result OnSend_R_SEASON_MATCH_START(Match::PlayType type, Match::PlayStyle style, int ticketUID, bool isSkip) {
    return Request(R_SEASON_MATCH_START{ConvertPlayTypeToByte(type), uint8_t(style), ticketUID, isSkip});
}

Result OnRecv_A_SEASON_ACTION_PLAY(PacketRead& packet) {
    A_SEASON_ACTION_PLAY answer;
    return Answer(packet, answer);
}

Result OnRecv_A_SEASON_HIGHLIGHT_PLAY(PacketRead& packet) {
    A_SEASON_HIGHLIGHT_PLAY answer;
    return Answer(packet, answer);
}

Result OnRead_SEASON_MATCH_START(const SEASON_MATCH_TERMS& terms, const MATCH_SIDES& sides, int pitchCount) {
    auto& schedule = scheduleMgr();
    SpendTicket(terms.ticketUID, terms.ticketCount);
    const Match::PlayType type = ConvertByteToPlayType(terms.playType);
    schedule.ApplyPlayType(type, type, ConvertByteToPlayStyle(terms.playStyle), terms.isSkip);
    const auto match = DescribeSeasonMatch(terms, sides, PlayTypeSettingTBL::ConvertPlayType(terms.innings));

    auto game = MakeShared<Match::GameLoader>();
    game->playTypeBegin = game->playType = type;
    game->playInning = match.startInning;
    game->awayTeamInfo.pitchCount = game->homeTeamInfo.pitchCount = pitchCount;
    auto result = ApplySeasonMatch(match, game);
    if (result.isOK() && !match.isAllStar) MyClub::Utility::BuildUserStreakRecords(*schedule.matchDataMgr);
    return result;
}

Result OnRecv_A_SEASON_MATCH_START(PacketRead& packet) {
    A_SEASON_MATCH_START answer;
    auto result = Answer(packet, answer);
    return result.isOK() ? OnRead_SEASON_MATCH_START(answer.terms, answer.sides) : result;
}

Result OnRecv_A_SEASON_MATCH_CONTINUE(PacketRead& packet) {
    A_SEASON_MATCH_CONTINUE answer;
    auto result = Answer(packet, answer);
    if (auto tell = tellOpenGame.Take()) {
        if (result.isOK()) tell(StandingOf(answer));
        return {0, matchTold};
    }
    return result.isOK() ? OnRead_SEASON_MATCH_CONTINUE(answer) : result;
}
}  // namespace Net::GProtocol
