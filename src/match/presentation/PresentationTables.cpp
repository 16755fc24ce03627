#include "foundation/tables/TableRegister.h"
#include "match/presentation/PlayerPartsTBL.h"

TABLE(PlayerPartsTBL)
