#pragma once
#include "foundation/tables/Table.h"

enum class CommonDefine {
    EventButton,  // the quick menu has its event button
    Max
};

class CommonDefineTBL : public DefineTable<CommonDefineTBL, CommonDefine> {};
