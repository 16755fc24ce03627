/*
 * Compiles the reading of the four text effect tables and registers them.
 */
#include "foundation/tables/TextEffectTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(ContentsShadowTBL)
TABLE(ContentsOutLineTBL)
TABLE(ContentsGradientTBL)
TABLE(TextUIEffectTBL)
