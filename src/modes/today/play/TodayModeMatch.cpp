#include "modes/today/play/TodayModeMatch.h"

#include "cards/PlayerBase.h"
#include "cards/records/RealRecord.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "lobby/account/UserInfo.h"
#include "match/data/DataLoader.h"
#include "match/data/GameData.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "modes/today/TodayModeManager.h"
#include "modes/today/play/TodayModeSimulationTeamFactory.h"
#include "runtime/base/Random.h"

namespace {
using Today::MatchDetailInfo, Today::TeamDetailInfo;

constexpr int anyGround = 200001;

// Whose side it is, and what it is called.
struct BaseUserTeamProperty {
    int accountID = 0;
    std::string accountName;
    int emblemTID = 0;
};

// No account has the number of a team.
BaseUserTeamProperty OfComputer(const TeamDetailInfo& club, std::string_view name, int emblemTID) {
    return {club.teamTID, std::string(name), emblemTID};
}

BaseUserTeamProperty OwnerOf(const MatchDetailInfo& detail, FieldType side, FieldType userSide) {
    constexpr int computer = 972067, firstEmblem = 1;
    auto& user = UserInfo::Inst();
    if (side == userSide) return {user.accountID(), user.accountName(), user.emblemTID()};
    return OfComputer(side == FieldType::Home ? detail.home : detail.away, AppString::GetString(computer), firstEmblem);
}

Match::xTeamLoadData DescribeTodaysSide(const MatchDetailInfo& detail, FieldType side,
                                        const BaseUserTeamProperty& owner) {
    const bool isHome = side == FieldType::Home;
    Match::xTeamLoadData form{.userID = owner.accountID,
                              .emblemTID = owner.emblemTID,
                              .teamTID = isHome ? detail.home.teamTID : detail.away.teamTID,
                              .teamName = owner.accountName,
                              .isUserTeam = owner.accountID == UserInfo::Inst().accountID()};
    for (auto& card : TodayModeSimulationTeamFactory::MakeTeam(detail, isHome))
        form.players.push_back(Match::DataLoader::MakePlayerData(*card));
    return form;
}

// A short game begins late, with tired starters.
Shared<Match::GameLoader> BeginningOf(const PlayTypeSettingData& length) {
    auto standing = MakeShared<Match::GameLoader>();
    standing->awayTeamInfo.pitchCount = standing->homeTeamInfo.pitchCount =
        Random::Stream("setup").Int(length.minPitchCount, length.maxPitchCount + 1);
    return standing;
}

Shared<Match::DataManager> Describe(const MatchDetailInfo& detail, Match::GameSubMode subMode, PlayRuleType length,
                                    int stadiumTID, const BaseUserTeamProperty& away,
                                    const BaseUserTeamProperty& home) {
    constexpr int sunny = 1, day = 1;
    auto innings = PlayTypeSettingTBL::GetData(length);
    if (!innings) return {};
    Match::DataLoader loader;
    loader.gameNo = 1;
    loader.startInning = innings->startInning, loader.endInning = innings->endInning;
    loader.stadiumTID = stadiumTID, loader.weatherTID = sunny, loader.timeTID = day;
    loader.awayTeamData = DescribeTodaysSide(detail, FieldType::Away, away);
    loader.homeTeamData = DescribeTodaysSide(detail, FieldType::Home, home);
    auto match = MakeShared<Match::DataManager>(Match::GameMode::Today, subMode);
    if (!loader.ApplyMatchData(*match)) return {};
    match->moduleType = Match::PlayModuleType::SinglePlay;
    match->ApplyGameLoader(BeginningOf(*innings));
    return match;
}

// What the league's players have done this season stands on their cards.
void TellSeason(const Match::TeamInfo& team, const TeamDetailInfo& club) {
    for (auto& player : club.roster.todayModePlayers)
        if (auto card = team.FindPlayer(player.cardTID))
            for (int record = 0; float value : player.liveRecord)
                card->realRecord()->SetRecord(PlayerBaseRecord(record++), value);
}

void BecomeNextMatch(const Shared<Match::DataManager>& match, bool isSimulation) {
    auto& live = DataCenter::Inst::todayMgr->live;
    live.matchDataMgr = match;
    live.isLastOpenMatchSimulationPlay = isSimulation;
    GameData::OnMatchMode(match, Match::GameMode::Today, match->gameSubMode);
}

bool Simulate(const Shared<Match::DataManager>& match) {
    Match::Instance::Initialize(match, {}, true);
    match->gameLoader->ApplyMatchGame(*Match::Instance::gameMgr, true);
    const bool isOver = Match::Instance::matchSimulator->Play();
    Match::Instance::Destroy();
    return isOver;
}
}  // namespace

bool TodayModeUtility::OnReadyGame(const MatchDetailInfo& detail, FieldType userSide, PlayRuleType length) {
    auto game = DataCenter::Inst::todayMgr->live.matchMgr.Get(detail.gameKey);
    auto match = Describe(detail, Match::GameSubMode::Today_Single, length, game ? game->stadiumTID() : anyGround,
                          OwnerOf(detail, FieldType::Away, userSide), OwnerOf(detail, FieldType::Home, userSide));
    if (!match) return false;
    TellSeason(*match->teamMgr.awayTeam(), detail.away);
    TellSeason(*match->teamMgr.homeTeam(), detail.home);
    BecomeNextMatch(match, false);
    return true;
}

bool TodayModeUtility::OnStartSimulation(const MatchDetailInfo& detail) {
    constexpr auto name = "AI";
    constexpr int noEmblem = 0;
    auto match = Describe(detail, Match::GameSubMode::Quick_AI, PlayRuleType::Inning9, anyGround,
                          OfComputer(detail.away, name, noEmblem), OfComputer(detail.home, name, noEmblem));
    if (!match || !Simulate(match)) return false;
    BecomeNextMatch(match, true);
    DataCenter::Inst::todayMgr->live.matchSimulationMgr.SetData(detail.gameKey, match->gameResult.awayScore(),
                                                                match->gameResult.homeScore());
    return true;
}
