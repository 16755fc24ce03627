#include "facts/club/equipment/EquipTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(MyClubUniformPatchEffectTBL)
TABLE(MyClubUniformPatchStatTBL)
TABLE(PatchListTBL)
