/*
 * Turns the detail of one of today's games into a match, and either leaves it ready for the player
 * or plays it through at once. Both ways build it with Describe, which returns null on failure,
 * and finish with BecomeNextMatch, so a failed attempt leaves the previous match where it was. The
 * player's game also gets the season's records on its cards; the simulated one instead stores its
 * score under the game's key.
 */
#include "modes/today/play/TodayModeMatch.h"

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/records/RealRecord.h"
#include "facts/match/DataLoader.h"
#include "facts/match/GameData.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "match/data/ResumedGame.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "modes/today/play/TodayModeSimulationTeamFactory.h"
#include "runtime/base/Random.h"
#include "texts/TodayPlay.h"

namespace {
using Today::MatchDetailInfo, Today::TeamDetailInfo;

// Used when the game has no entry in matchMgr, and for simulations.
constexpr int anyGround = 200001;

// Whose side it is, and what it is called.
struct BaseUserTeamProperty {
    int accountID = 0;  // the computer has the number of its team, which no account has
    std::string accountName;
    int emblemTID = 0;
    bool isUserTeam = false;
};

// The user's side carries his account, name and emblem; the computer's gets the club's number, a
// general name and the first emblem.
BaseUserTeamProperty OwnerOf(const TeamDetailInfo& club, bool isUsers) {
    constexpr int firstEmblem = 1;
    auto& user = UserInfo::Inst();
    if (isUsers) return {user.accountID(), user.accountName(), user.emblemTID(), true};
    return {club.teamTID, AppString::GetString(Texts::computer), firstEmblem};
}

Match::xTeamLoadData DescribeTodaysSide(const MatchDetailInfo& detail, FieldType side,
                                        const BaseUserTeamProperty& owner) {
    const bool isHome = side == FieldType::Home;
    // Account, name and emblem come from the owner but the team from the detail, so the user plays
    // with the club's own players whatever his account holds.
    Match::xTeamLoadData form{.userID = owner.accountID,
                              .emblemTID = owner.emblemTID,
                              .teamTID = isHome ? detail.home.teamTID : detail.away.teamTID,
                              .teamName = owner.accountName,
                              .isUserTeam = owner.isUserTeam};
    for (auto& card : TodayModeSimulationTeamFactory::MakeTeam(detail, isHome))
        form.players.push_back(Match::DataLoader::MakePlayerData(*card));
    return form;
}

// A short game begins late, with tired starters.
Shared<Match::GameLoader> BeginningOf(const PlayTypeSettingData& length) {
    auto standing = MakeShared<Match::GameLoader>();
    // A single draw serves both starters, so neither side begins with the more tired one. The 1 is
    // added so that maxPitchCount itself can come up: 40 to 60 asks for Int(40, 61).
    standing->awayTeamInfo.pitchCount = standing->homeTeamInfo.pitchCount =
        Random::Stream("setup").Int(length.minPitchCount, length.maxPitchCount + 1);
    return standing;
}

// Null when the length has no settings or the loader can't fill the match; callers test for it
// before they use the teams.
Shared<Match::DataManager> Describe(const MatchDetailInfo& detail, PlayRuleType length, int stadiumTID,
                                    const BaseUserTeamProperty& away, const BaseUserTeamProperty& home) {
    constexpr int sunny = 1, day = 1;
    auto innings = PlayTypeSettingTBL::GetData(length);
    if (!innings) return {};
    Match::DataLoader loader;
    loader.gameNo = 1;
    loader.startInning = innings->startInning;
    loader.endInning = innings->endInning;
    loader.stadiumTID = stadiumTID;
    loader.weatherTID = sunny;
    loader.timeTID = day;
    loader.awayTeamData = DescribeTodaysSide(detail, FieldType::Away, away);
    loader.homeTeamData = DescribeTodaysSide(detail, FieldType::Home, home);
    auto match = MakeShared<Match::DataManager>(Match::GameMode::Today, Match::GameSubMode::Today_Single);
    if (!loader.ApplyMatchData(*match)) return {};
    match->moduleType = Match::PlayModuleType::SinglePlay;
    match->ApplyGameLoader(BeginningOf(*innings));
    return match;
}

// What the league's players have done this season stands on their cards.
void TellSeason(const Match::TeamInfo& team, const TeamDetailInfo& club) {
    // Players are matched by card, and those who aren't in the team are skipped. The counter
    // follows liveRecord, whose order must therefore be that of PlayerBaseRecord: the first value
    // is written as record 0, the next as 1.
    for (auto& player : club.roster.todayModePlayers)
        if (auto card = team.FindPlayer(player.cardTID))
            for (int record = 0; float value : player.liveRecord)
                card->realRecord()->SetRecord(PlayerBaseRecord(record++), value);
}

void BecomeNextMatch(const Shared<Match::DataManager>& match) {
    // Both places share the one match, so what is played in GameData's is what the today screens
    // read.
    DataCenter::Inst::todayMgr->live.matchDataMgr = match;
    GameData::OnMatchMode(match, Match::GameMode::Today, match->gameSubMode);
}

bool Simulate(const Shared<Match::DataManager>& match) {
    // gameMgr and matchSimulator are used between Initialize and Destroy. The outcome is saved
    // before Destroy, which runs whether or not the game came to its end; the score is read later
    // from the match, which the caller still holds.
    Match::Instance::Initialize(match, {}, true);
    Match::TakeUpGame(*match->gameLoader, *Match::Instance::gameMgr, true);
    const bool isOver = Match::Instance::matchSimulator->Play();
    Match::Instance::Destroy();
    return isOver;
}
}  // namespace

bool TodayModeUtility::OnReadyGame(const MatchDetailInfo& detail, FieldType userSide, PlayRuleType length) {
    auto game = DataCenter::Inst::todayMgr->live.matchMgr.Get(detail.gameKey);
    // Comparing either side with userSide gives the user one club and the computer the other.
    auto match =
        Describe(detail, length, game ? game->stadiumTID() : anyGround,
                 OwnerOf(detail.away, userSide == FieldType::Away), OwnerOf(detail.home, userSide == FieldType::Home));
    if (!match) return false;
    // The teams exist once Describe has succeeded, and the records are written before the match is
    // handed on.
    TellSeason(*match->teamMgr.awayTeam(), detail.away);
    TellSeason(*match->teamMgr.homeTeam(), detail.home);
    BecomeNextMatch(match);
    return true;
}

// The home side counts as a user's, or its plays wouldn't be written down.
bool TodayModeUtility::OnStartSimulation(const MatchDetailInfo& detail) {
    constexpr auto name = "AI";
    // Both sides bear their club's number as account, so the two differ although they share a
    // name.
    auto match =
        Describe(detail, PlayRuleType::Inning9, anyGround, {.accountID = detail.away.teamTID, .accountName = name},
                 {.accountID = detail.home.teamTID, .accountName = name, .isUserTeam = true});
    // Simulate runs if there is a match; when either step fails, neither the next match nor the
    // stored score is touched.
    if (!match || !Simulate(match)) return false;
    BecomeNextMatch(match);
    DataCenter::Inst::todayMgr->live.matchSimulationMgr.SetData(detail.gameKey, match->gameResult.awayScore(),
                                                                match->gameResult.homeScore());
    return true;
}
