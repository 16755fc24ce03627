/*
 * Names the tables that belong to the service, one TABLE line for each. Their classes live in the
 * namespace Service, but TABLE stands at global scope. A table added here therefore takes three
 * steps: include its header, bring its name out with a using declaration, and give it a TABLE
 * line.
 */
#include "foundation/tables/TableRegister.h"
#include "service/account/EmblemConditionTBL.h"
#include "service/championship/OfficialPrizeTBL.h"
#include "service/lobby/AttendanceTBL.h"
#include "service/lobby/ClosedContentsTBL.h"
#include "service/lobby/HotTimeTBL.h"
#include "service/matches/MatchRewardTBL.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/shop/ItemExchangeTBL.h"
#include "service/shop/PackTables.h"
#include "service/shop/ShopGoodsTBL.h"

// TABLE(…) stands outside of namespaces.
using Service::AttendanceTBL;
using Service::CardPackChanceTBL;
using Service::ClosedContentsTBL;
using Service::EmblemConditionTBL;
using Service::HotTimeTBL;
using Service::ItemExchangeTBL;
using Service::MatchRewardTBL;
using Service::NeighbourDeedTBL;
using Service::NeighbourTBL;
using Service::OfficialPrizeTBL;
using Service::PackContentsTBL;
using Service::ShopGoodsTBL;
// These lines use the bare names that the using declarations above bring in.
TABLE(AttendanceTBL)
TABLE(ClosedContentsTBL)
TABLE(EmblemConditionTBL)
TABLE(HotTimeTBL)
TABLE(ItemExchangeTBL)
TABLE(MatchRewardTBL)
TABLE(NeighbourTBL)
TABLE(NeighbourDeedTBL)
TABLE(ShopGoodsTBL)
TABLE(OfficialPrizeTBL)
TABLE(PackContentsTBL)
TABLE(CardPackChanceTBL)
