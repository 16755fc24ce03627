#include "foundation/tables/TableRegister.h"
#include "match/presentation/CommentatorTypeTBL.h"
#include "match/presentation/PlayerPartsTBL.h"
#include "match/presentation/UniformListTBL.h"
#include "match/presentation/direction/IngameDirectionInfoTBL.h"

TABLE(CommentatorTypeTBL)
TABLE(IngameDirectionInfoTBL)
TABLE(PlayerPartsTBL)
TABLE(UniformListTBL)
