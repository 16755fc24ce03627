#include "modes/championship/ChampionshipManager.h"

#include "foundation/app/AppData.h"
#include "foundation/tables/TableRegister.h"
#include "modes/championship/ChampionshipDefineTBL.h"
#include "modes/championship/ChampionshipEntryOptionTBL.h"

TABLE(ChampionshipDefineTBL)
TABLE(ChampionshipEntryOptionTBL)

static const bool added = AppData::Add<ChampionshipManager>("ChampionshipManager");

void ChampionshipManager::Reset() {
    joinInfo = {};
    userInfo = {};
    matchID = 0;
    viewedRoom = {};
    viewedMembers.clear();
    viewedMember = {};
    viewedLineup = {};
}
