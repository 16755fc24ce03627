#include "facts/lobby/VIPTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(UserVIPTBL)
TABLE(UserVIPEffectTBL)

int UserVIPTBL::buyTID() {
    int TID = 0;
    for (auto& pass : GetDatas())
        if (pass.isBuy) TID = pass._TID;
    return TID;
}

Row<UserVIPEffectData> UserVIPEffectTBL::GetData(int vipTID, int day) {
    for (auto& effect : GetDatas(vipTID))
        if (effect.day == day) return &effect;
    return {};
}
