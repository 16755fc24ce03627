/*
 * Registers four tables used in presenting a match, from commentators to uniforms, with one TABLE
 * line each.
 */
#include "cards/tables/PlayerPartsTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "foundation/tables/TableRegister.h"
#include "match/presentation/direction/IngameDirectionInfoTBL.h"
#include "presentation/sound/CommentatorTypeTBL.h"

TABLE(CommentatorTypeTBL)
TABLE(IngameDirectionInfoTBL)
TABLE(PlayerPartsTBL)
TABLE(UniformListTBL)
