#include "club/ladder/match/PlacementMatchBuilder.h"

#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "cards/utility/StatUtility.h"
#include "cards/utility/TeamUtility.h"
#include "engine/tables/StadiumTBL.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/coach/CoachUtility.h"
#include "facts/club/equipment/EquipUtility.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/club/staff/TeamStaff.h"
#include "facts/decks/TeamDeckUtility.h"
#include "facts/ladder/MyClubPlacementMatchTeamTBL.h"
#include "facts/match/DataLoader.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/match/RosterFactory.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Random.h"

namespace MyClub {
namespace {
constexpr int rotation = 5;

MyClubManager& Club() { return *DataCenter::Inst::myClubMgr; }
Random& Draws() { return Random::Stream("setup"); }
template <class List>
auto& OneOf(const List& list) {
    return list[size_t(Draws().Int(0, int(list.size())))];
}

// He has pitched already in a match that begins late.
Match::xPlayerData Describe(PlayerBase& card, bool isStarter, int pitchCount) {
    auto player = Match::DataLoader::MakeClubPlayerData(card);
    if (!isStarter) return player;
    const auto tired = card.MyClubPlayerClone();
    Manage::Utility::CalcStamina(tired, pitchCount);
    player.useStamina = tired->useStamina;
    player.fatigue = tired->fatigue;
    return player;
}

void AddPlayers(Match::xTeamLoadData& side, const Roster& roster, int pitchCount) {
    for (auto& card : roster.GetMainRosterPlayers())
        side.players.push_back(Describe(*card, card->pitcherIndex == side.starter, pitchCount));
}

Match::xTeamLoadData OwnSide(int pitchCount) {
    auto& user = UserInfo::Inst();
    Match::xTeamLoadData side{.userID = user.accountID(),
                              .emblemTID = user.emblemTID(),
                              .teamTID = Club().teamTID,
                              .teamName = user.accountName(),
                              .isUserTeam = true,
                              .teamUniformTID = Club().teamOption->equip.uniform.effectTID(),
                              .starter = Draws().Int(0, rotation),
                              .teamDecks = TeamDeckUtility::GetTeamDeckData(BuffManager::Decks().slotGroup.slots)};
    AddPlayers(side, *Club().roster, pitchCount);
    TeamDeckUtility::AddDeckBonus(side.teamDecks, side.players);
    return side;
}

// The own club's coach, uniform and patch help both teams, so that only the cards and their decks decide.
Match::xTeamLoadData ComputersSide(LadderType type, int pitchCount) {
    const int match = Club().placementMatchRec.GetCurrRound(type) + 1;
    const auto teams = MyClubPlacementMatchTeamTBL::GetDatas(match);
    if (teams.empty()) return {};
    const int teamTID = OneOf(teams).teamTID;
    Match::xTeamLoadData side{.userID = teamTID,  // which no account has
                              .emblemTID = UserEmblemListTBL::GetAITID(),
                              .teamTID = teamTID,
                              .teamName = "COM",
                              .starter = Draws().Int(0, rotation)};
    if (const auto roster = RosterFactory::BuildRoster_MyClubSelectTeam(side.teamTID))
        AddPlayers(side, *roster, pitchCount);
    const TeamOption& option = *Club().teamOption;
    if (option.headCoach.isUnderContract()) Utility::AddCoachBonus(option.headCoach.TID(), side.players);
    Utility::AddEquipBonus(PlayerStatus::Uniform, option.equip.uniform.effectTID(), side.players);
    Utility::AddEquipBonus(PlayerStatus::Patch, option.equip.patch.effectTID(), side.players);
    return side;
}

int StadiumOf(int homeTeamTID) {
    const int own = Manage::Utility::GetStadiumTIDFromTeamTID(homeTeamTID);
    const auto usable = StadiumTBL::GetUsableStadiumTIDs();
    return own || usable.empty() ? own : OneOf(usable);
}

LadderMatchTeam TeamOf(const Match::TeamInfo& team, LadderType type) {
    LadderMatchTeam told{.userKey = team.userCode,
                         .teamTID = team.teamTID,
                         .emblem = team.userEmblemTID,
                         .name = team.teamName,
                         .pitcher = team.startPitcher(),
                         .pitcherIdx = team.starter};
    told.rank.SetRank(+type, 0, 0);
    return told;
}
}  // namespace

bool SetPlacementMatch(LadderType type) {
    constexpr int sunny = 1, day = 1, homeIn100 = 49;
    const bool isAction = type == LadderType::Action, isHome = Draws().Int(0, 100) < homeIn100;
    const PlayRuleType rule = isAction ? PlayRuleType::TieBreaking : PlayRuleType::Inning9;
    const auto length = PlayTypeSettingTBL::GetData(rule);
    if (!length) return false;
    const int pitchCount = Draws().Int(length->minPitchCount, length->maxPitchCount + 1);

    Match::DataLoader match;
    match.startInning = length->startInning;
    match.endInning = length->endInning;
    match.isTieBreaking = isAction;
    (isHome ? match.homeTeamData : match.awayTeamData) = OwnSide(pitchCount);
    (isHome ? match.awayTeamData : match.homeTeamData) = ComputersSide(type, pitchCount);
    match.stadiumTID = StadiumOf(match.homeTeamData.teamTID);
    match.weatherTID = sunny;
    match.timeTID = day;

    Match::DataManager& data = *Club().ladders.matchDataMgr;
    data.Destroy();
    data.setInfo.roundNo = Club().placementMatchRec.GetCurrRound(type);
    if (!match.ApplyMatchData(data)) return false;
    auto standing = MakeShared<Match::GameLoader>();
    standing->playTypeBegin = standing->playType = isAction ? Match::PlayType::Play : Match::PlayType::Simulation;
    standing->playInning = length->startInning;
    standing->awayTeamInfo.pitchCount = standing->homeTeamInfo.pitchCount = pitchCount;
    data.ApplyGameLoader(standing);
    data.ApplyGameMode(Match::GameMode::MyClub, Match::GameSubMode::MyClub_Ladder);
    data.moduleType = isAction ? Match::PlayModuleType::SinglePlay : Match::PlayModuleType::SingleSimulation;
    data.gameContents.isMyClubPreMatch = true;
    Club().ladders.GetLadder(+type).matchInfo = {.ladderType = type,
                                                 .stadiumID = match.stadiumTID,
                                                 .awayTeam = TeamOf(*data.teamMgr.awayTeam(), type),
                                                 .homeTeam = TeamOf(*data.teamMgr.homeTeam(), type),
                                                 .isPlacementMatch = true};
    return true;
}
}  // namespace MyClub
