/*
 * Fills the tutorial manager's slot in the data centre during static initialization.
 */
#include "match/flow/MatchTutorialManager.h"

#include "foundation/app/DataCenter.h"

static const bool filled =
    DataCenter::Inst::Fill<MatchTutorialManager, &DataCenter::Inst::matchTutorialMgr>("matchTutorialMgr");
