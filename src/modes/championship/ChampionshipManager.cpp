#include "modes/championship/ChampionshipManager.h"

#include "foundation/app/AppData.h"

static const bool added = AppData::Add<ChampionshipManager>("ChampionshipManager");
