#include "foundation/tables/TableRegister.h"
#include "match/presentation/CommentatorTypeTBL.h"
#include "match/presentation/PlayerPartsTBL.h"
#include "match/presentation/StadiumTBL.h"
#include "match/presentation/UniformListTBL.h"

TABLE(CommentatorTypeTBL)
TABLE(PlayerPartsTBL)
TABLE(StadiumTBL)
TABLE(UniformListTBL)
