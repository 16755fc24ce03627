#include "modes/championship/ChampionshipManager.h"

#include "foundation/app/AppData.h"
#include "foundation/tables/TableRegister.h"
#include "modes/championship/ChampionshipDefineTBL.h"

TABLE(ChampionshipDefineTBL)

static const bool added = AppData::Add<ChampionshipManager>("ChampionshipManager");

void ChampionshipManager::Reset() {
    joinInfo = {};
    matchID = 0;
    viewedRoom = {};
    viewedMembers.clear();
    viewedLineup = {};
}
