/*
 * Registers the team deck tables and joins a deck to its bonus, which lies in a table of its own
 * under the same TID.
 */
#include "cards/teamdeck/TeamDeckCardKindTBL.h"
#include "cards/teamdeck/TeamDeckConditionTypeTBL.h"
#include "cards/teamdeck/TeamDeckFilterTBL.h"
#include "cards/teamdeck/TeamDeckGradeTBL.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(TeamDeckSlotTBL)
TABLE(TeamDeckListTBL)
TABLE(TeamDeckEffectTBL)
TABLE(TeamDeckGradeTBL)
TABLE(TeamDeckCardKindTBL)
TABLE(TeamDeckConditionTypeTBL)
TABLE(TeamDeckFilterTBL)

const StatUnit* TeamDeckListTBLData::statUnit() const {
    auto effect = TeamDeckEffectTBL::GetData(TID);
    // Points into the effect row itself; no copy is made.
    return effect ? &effect->addStat : nullptr;
}
