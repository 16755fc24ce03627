#include "cards/tables/DefineAbilityTBL.h"
#include "cards/tables/DefineActionBatterTBL.h"
#include "cards/tables/DefineActionPitcherTBL.h"
#include "cards/tables/DefineActionRunnerTBL.h"
#include "cards/tables/DefineConditionTBL.h"
#include "cards/tables/DefinePartsItemTBL.h"
#include "cards/tables/PlayerCardConditionResourceTBL.h"
#include "cards/tables/PlayerCardEffectTBL.h"
#include "cards/tables/PlayerCardResouceTBL.h"
#include "cards/tables/PlayerDefineClassTBL.h"
#include "cards/tables/PlayerDefineEnhanceTBL.h"
#include "cards/tables/PlayerDefineGroupTBL.h"
#include "cards/tables/PlayerDefinePitchTBL.h"
#include "cards/tables/PlayerDefineTendencyTBL.h"
#include "cards/tables/PlayerExpTBL.h"
#include "cards/tables/PlayerLiveTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "cards/tables/PlayerReportTables.h"
#include "cards/tables/TeamColorTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(DefineAbilityTBL)
TABLE(DefineActionBatterTBL)
TABLE(DefineActionPitcherTBL)
TABLE(DefineActionRunnerTBL)
TABLE(DefineConditionTBL)
TABLE(DefinePartsItemTBL)
TABLE(PlayerCardConditionResourceTBL)
TABLE(PlayerCardEffectTBL)
TABLE(PlayerCardResouceTBL)
TABLE(PlayerDefineClassTBL)
TABLE(PlayerDefineEnhanceTBL)
TABLE(PlayerDefineGroupTBL)
TABLE(PlayerDefinePitchTBL)
TABLE(PlayerDefineTendencyTBL)
TABLE(PlayerExpTBL)
TABLE(PlayerLiveTBL)
TABLE(PlayerMyClubTBL)
TABLE(PlayerReportBatterTBL)
TABLE(PlayerReportPitcherTBL)
TABLE(TeamColorTBL)
