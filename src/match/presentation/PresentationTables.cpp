#include "foundation/tables/TableRegister.h"
#include "match/presentation/PlayerPartsTBL.h"
#include "match/presentation/StadiumTBL.h"
#include "match/presentation/UniformListTBL.h"

TABLE(PlayerPartsTBL)
TABLE(StadiumTBL)
TABLE(UniformListTBL)
