#include "facts/quickmatch/QuickMatchUtility.h"

#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cards/items/ItemManager.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/decks/TeamDeckUtility.h"
#include "facts/match/DataLoader.h"
#include "facts/match/GameData.h"
#include "facts/match/RosterFactory.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchOptionTables.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/StringTBL.h"
#include "texts/QuickMatch.h"

namespace QuickMatch::Utility {
namespace {
constexpr int rotation = 5;  // starters

MyClubManager& Club() { return *DataCenter::Inst::myClubMgr; }

std::vector<TeamDeckData> DecksOf(const TeamSetInfo& side) {
    if (side.isMyClub) return TeamDeckUtility::GetTeamDeckData(BuffManager::Decks().slotGroup.slots);
    auto row = QuickMatchTeamDeckTBL::GetData(side.teamTID);
    return row ? TeamDeckUtility::GetTeamDeckData(row->teamDeckTIDs) : std::vector<TeamDeckData>();
}

Match::xTeamLoadData DescribeSide(const Team& team) {
    Match::xTeamLoadData side{.userID = team.accountID,
                              .emblemTID = team.emblemTID,
                              .teamTID = team.teamTID,
                              .teamName = team.accountName,
                              .isUserTeam = team.isMyTeam,
                              .teamUniformTID = team.uniformTID,
                              .starter = team.starter,
                              .teamDecks = team.teamDeckDatas};
    if (auto row = TeamListTBL::GetData(team.teamTID); row && team.uniformTID < 1)
        side.teamUniformTID = row->teamUniform;
    for (auto& card : team.roster->GetMainRosterPlayers())
        side.players.push_back(Match::DataLoader::MakeClubPlayerData(*card));
    TeamDeckUtility::AddDeckBonus(team.teamDeckDatas, side.players);
    return side;
}

template <class Options>
int ChosenOrDrawn(int settingTID) {
    if (settingTID > 0) return settingTID;
    auto drawn = Options::GetRandom();
    return drawn ? drawn->settingTID : 0;
}

Match::DataLoader Describe(MatchInfo& match, Match::GameSubMode subMode) {
    Match::DataLoader loader;
    loader.gameNo = match.matchID;
    if (subMode != Match::GameSubMode::Quick_AI) loader.gameLevel = Match::GameLevel::User;
    if (auto rule = PlayTypeSettingTBL::GetData(match.playRuleType)) {
        loader.startInning = rule->startInning;
        loader.endInning = rule->endInning;
    }
    loader.isTieBreaking = match.playRuleType == PlayRuleType::TieBreaking;
    loader.playStyle = match.matchDataMgr->setInfo.playStyle;
    loader.passInning = match.matchDataMgr->setInfo.passInning;
    loader.stadiumTID = match.stadiumTID;
    loader.weatherTID = ChosenOrDrawn<QuickMatchWeatherOptionTBL>(match.weatherSettingTID);
    loader.timeTID = ChosenOrDrawn<QuickMatchTimeOptionTBL>(match.timeSettingTID);
    loader.awayTeamData = DescribeSide(match.GetTeam(FieldType::Away));
    loader.homeTeamData = DescribeSide(match.GetTeam(FieldType::Home));
    return loader;
}
}  // namespace

bool IsMyClubRoster(int quickTeamTID) {
    auto row = QuickMatchTeamTBL::GetData(quickTeamTID);
    return row && row->isMyClub;
}

int GetTeamListTID(int quickTeamTID) {
    auto row = QuickMatchTeamTBL::GetData(quickTeamTID);
    return !row ? 0 : row->isMyClub ? Club().teamTID : row->teamTID;
}

int GetTeamUniformTID(int quickTeamTID) {
    if (IsMyClubRoster(quickTeamTID) && Club().teamOption->equip.uniform.isValid())
        return Club().teamOption->equip.uniform.effectTID();
    auto team = TeamListTBL::GetData(GetTeamListTID(quickTeamTID));
    return team ? team->teamUniform : 0;
}

int GetTeamPatchTID(int quickTeamTID) {
    return IsMyClubRoster(quickTeamTID) ? Club().teamOption->equip.patch.effectTID() : 0;
}

bool MakeRoster(int quickTeamTID, Shared<Roster>& roster) {
    auto row = QuickMatchTeamTBL::GetData(quickTeamTID);
    if (!row) return false;
    if (!row->isMyClub) return RosterFactory::BuildRoster_QuickMatch(roster, row->teamTID, row->TID);
    roster = Club().CopyOfRoster();
    return true;
}

void ChooseTeam(TeamSetInfo& side, int quickTeamTID) {
    side.quickTeamTID = quickTeamTID;
    side.isMyClub = IsMyClubRoster(quickTeamTID);
    side.teamTID = GetTeamListTID(quickTeamTID);
    side.uniformTID = GetTeamUniformTID(quickTeamTID);
    side.teamDeckDatas = DecksOf(side);
}

PlayerList GetStarters(const Team& team) {
    if (!team.roster) return {};
    PlayerList starters = team.roster->GetMainRosterPitchers();
    std::erase_if(starters, [](auto& card) { return card->slotIndex() >= rotation; });
    std::ranges::sort(starters, {}, [](auto& card) { return card->slotIndex(); });
    return starters;
}

bool OnGameStart(Match::GameSubMode subMode, Match::PlayModuleType moduleType) {
    MatchInfo& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    Match::DataManager& data = *match.matchDataMgr;
    data.Destroy();
    if (!match.isAblePlay() || !Describe(match, subMode).ApplyMatchData(data)) return false;

    const Team &away = match.GetTeam(FieldType::Away), &home = match.GetTeam(FieldType::Home);
    auto standing = MakeShared<Match::GameLoader>();
    standing->awayTeamInfo.pitchCount = away.pitchCount;
    standing->homeTeamInfo.pitchCount = home.pitchCount;
    data.ApplyGameLoader(standing);
    data.ApplyGameMode(Match::GameMode::QuickMatch, subMode);
    data.moduleType = moduleType;
    data.gameContents.awayQuickTeamTID = away.quickTeamTID;
    data.gameContents.homeQuickTeamTID = home.quickTeamTID;
    GameData::OnMatchMode(match.matchDataMgr, Match::GameMode::QuickMatch, subMode);
    return true;
}

std::string GetInningName(PlayRuleType playRuleType) {
    constexpr int oneInning = Texts::oneInning;  // the other rules follow
    return playRuleType < PlayRuleType::Max ? StringTBL::GetString(oneInning + +playRuleType) : "";
}
}  // namespace QuickMatch::Utility
