#include "match/flow/loading/RescCaching.h"

#include "cards/PlayerBase.h"
#include "foundation/resources/Resource.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/loading/RescLoader.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/players/PartsSource.h"
#include "match/presentation/players/ResourceCaching.h"

namespace Match {
namespace {
// A step is a frame of the loading page, and a player takes less than a millisecond.
void RegPlayers(const Team& team) {
    constexpr size_t playersInAStep = 4;
    for (size_t first = 0; first < team.players.size(); first += playersInAStep)
        RescLoader::ADD(RescType::Player, [&team, first] {
            for (size_t i = first; i < std::min(first + playersInAStep, team.players.size()); ++i) {
                const Player& player = *team.players[i];
                ResourceCaching::LoadPlayerResc({player.playerBase->playerTID(), player.cardTID(), player.uniformTID});
            }
            return true;
        });
}

void RegStadium(const TeamInfo& team) {
    RescLoader::ADD(RescType::Stadium, [&team] {
        ResourceCaching::LoadStadiumTexture(team.teamTID, team.uniformTID(), team.fieldType == FieldType::Home);
        return true;
    });
}
}  // namespace

void RescCaching::Initialize(const GameManager& gameMgr) {
    if (!FieldCast::Current()) return;
    RescLoader::ADD(RescType::Player, [] { return ResourceCaching::LoadMotions(), true; });
    for (auto& team : {gameMgr.awayTeam, gameMgr.homeTeam}) RegPlayers(*team);
    for (auto& team : {gameMgr.awayTeam, gameMgr.homeTeam}) RegStadium(*team->teamInfo);
}

void RescCaching::Destroy() { Resource::CacheManager::Clear(); }
}  // namespace Match
