#pragma once
#include "foundation/tables/Table.h"

enum class GlobalDefine {
    PowerSavingmodeDefaultTime,  // a row of PowerSavingModeTBL
    NoticeTimeSetting,           // seconds that the notice bar takes for one notice
    Max
};

class GlobalDefineTBL : public DefineTable<GlobalDefineTBL, GlobalDefine> {};
