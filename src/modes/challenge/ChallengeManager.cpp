#include "modes/challenge/ChallengeManager.h"

#include "foundation/app/AppData.h"

static const bool added = AppData::Add<ChallengeManager>("ChallengeManager");
