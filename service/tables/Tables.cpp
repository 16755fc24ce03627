/*
 * Lists the service's nine tables, with one TABLE line for each. A new table needs three things
 * here: its header, a using declaration that makes its name visible outside of the namespace, and
 * its TABLE line.
 */
#include "foundation/tables/TableRegister.h"
#include "service/tables/AttendanceTBL.h"
#include "service/tables/ClosedContentsTBL.h"
#include "service/tables/EmblemConditionTBL.h"
#include "service/tables/ItemExchangeTBL.h"
#include "service/tables/MissionResetTBL.h"
#include "service/tables/NeighbourTBL.h"
#include "service/tables/PackTables.h"
#include "service/tables/ShopGoodsTBL.h"

// TABLE(…) stands outside of namespaces.
using Service::AttendanceTBL;
using Service::CardPackChanceTBL;
using Service::ClosedContentsTBL;
using Service::EmblemConditionTBL;
using Service::ItemExchangeTBL;
using Service::MissionResetTBL;
using Service::NeighbourTBL;
using Service::PackContentsTBL;
using Service::ShopGoodsTBL;
TABLE(AttendanceTBL)
TABLE(ClosedContentsTBL)
TABLE(EmblemConditionTBL)
TABLE(ItemExchangeTBL)
TABLE(MissionResetTBL)
TABLE(NeighbourTBL)
TABLE(ShopGoodsTBL)
TABLE(PackContentsTBL)
TABLE(CardPackChanceTBL)
