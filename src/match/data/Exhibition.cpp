#include "match/data/Exhibition.h"

#include "cards/PlayerFactory.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/match/TeamFactory.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "runtime/base/Format.h"

namespace Match {
namespace {
// Its lineup of quick matches, everybody in normal form whatever the day.
Shared<TeamInfo> ExhibitionTeam(FieldType side, int club, int starter, bool isUser) {
    auto team = TeamFactory::NewTeam(
        {.uniqueCode = +side + 1, .fieldType = side, .teamTID = club, .starter = starter, .bPlay = isUser});
    if (!team) throw Error(Format("the league has no club {0}", club));
    for (auto& row : QuickMatchTeamLineupTBL::GetDatas(club % 100))
        team->players.push_back(PlayerFactory::BuildNewCard(row.cardTID, row.position, row.lineupIndex));
    return team;
}
}  // namespace

std::vector<int> Exhibition::Clubs() {
    std::vector<int> clubs;
    for (auto& team : TeamListTBL::GetDicData(true)) clubs.push_back(team->teamTID);
    std::ranges::sort(clubs);
    if (clubs.size() < 2) throw Error("TeamList.csv has fewer than two clubs");
    return clubs;
}

Exhibition Exhibition::Scheduled(int n) {
    const std::vector<int> clubs = Clubs();
    const int count = int(clubs.size()), round = n / count, away = n % count;
    const int home = (away + 1 + round % (count - 1)) % count;
    // A club plays twice a round, once on each side. The visitors skip a day after each cycle, so that all starters
    // meet.
    const int cycle = round / (count - 1);
    return {.awayClub = clubs[size_t(away)],
            .homeClub = clubs[size_t(home)],
            .awayStarter = (round + cycle / rotationCount) % rotationCount,
            .homeStarter = (round + 2) % rotationCount,
            .seed = uint64_t(n) + 1};
}

Exhibition Exhibition::OfSeed(uint64_t seed) {
    Exhibition game = Scheduled(int((seed - 1) % 1'000'000'000));
    game.seed = seed;
    return game;
}

Shared<DataManager> Exhibition::Describe() const {
    auto data = MakeShared<DataManager>(GameMode::QuickMatch, GameSubMode::Quick_AI);
    data->Initialize();
    const int away = awayClub ? awayClub : Clubs()[0], home = homeClub ? homeClub : Clubs()[1];
    data->teamMgr.AddTeam(ExhibitionTeam(FieldType::Away, away, awayStarter, isAwayUser));
    data->teamMgr.AddTeam(ExhibitionTeam(FieldType::Home, home, homeStarter, isHomeUser));
    data->setInfo.gameLevel = level;
    data->setInfo.stadiumTID = stadiumTID ? stadiumTID : TeamListTBL::GetData(home)->teamGround;
    data->moduleType = module;
    data->seed = seed;

    auto loader = MakeShared<GameLoader>();
    loader->playTypeBegin = loader->playType = module == PlayModuleType::SingleView         ? PlayType::View
                                               : module == PlayModuleType::SingleSimulation ? PlayType::Simulation
                                                                                            : PlayType::Play;
    data->ApplyGameLoader(loader);
    return data;
}
}  // namespace Match
