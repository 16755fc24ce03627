#include "match/screens/opening/Introductions.h"

#include "cards/records/RealRecord.h"
#include "cards/tables/TeamResourceTBL.h"
#include "match/data/Player.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/stadium/StadiumManager.h"
#include "ui/pictures/TeamArt.h"

namespace Match::Introductions {
bool HasOwnSeason() {
    const GameMode mode = Instance::gameMgr->gameMode();
    return mode == GameMode::MyClub || mode == GameMode::League;
}

const IRecord* RecordOf(const Player& player, bool isPitching) {
    if (!HasOwnSeason()) return player.playerBase->realRecord().get();
    return (isPitching ? player.sPitcherRec() : player.sBatterRec()).get();
}

Shared<Sprite> LargeMarkOf(int teamTID) {
    auto pictures = TeamResourceTBL::GetData(teamTID);
    return Manage::Utility::GetSpriteTeamMark700(pictures ? pictures->emblem_700 : "");
}

std::string StadiumName() {
    const StadiumInfoData& stadium = Instance::gameMgr->stadiumMgr->stadiumData->info;
    return stadium.regionName + " · " + stadium.name;
}
}  // namespace Match::Introductions
