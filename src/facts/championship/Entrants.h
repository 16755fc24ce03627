#pragma once
#include "facts/championship/data/ChampionshipRoom.h"

namespace Championship {
std::string EntrantsOf(const Tryout& tryout);  // how many there are, and may be
}
