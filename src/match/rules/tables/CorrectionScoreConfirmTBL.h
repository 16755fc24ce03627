#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(CorrectionScoreConfirmData, Correction_inn_win, Correction_inn_Score, Correction_inn_Score_Plus,
     Confirm_Battion_On, Max)

// When an inning counts as running away.
class CorrectionScoreConfirmTBL : public DefineTable<CorrectionScoreConfirmTBL, CorrectionScoreConfirmData, float> {};
