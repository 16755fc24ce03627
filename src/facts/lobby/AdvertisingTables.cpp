#include "facts/lobby/AdvertisingTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(AdvertisingContentsTBL)
TABLE(AdvertisingSettingTBL)
TABLE(AdvertisingEffectRewardTBL)
TABLE(AdvertisingEffectDefineTBL)
TABLE(AdvertisingDefineTBL)

Row<AdvertisingEffectRewardData> AdvertisingEffectRewardTBL::GetData(int contentsTID, int effectTID) {
    for (auto& reward : GetDatas(contentsTID))
        if (reward.advertisingEffectTID == effectTID) return &reward;
    return {};
}

int AdvertisingDefineTBL::GetData(AdvertisingDefineData define) {
    return define < AdvertisingDefineData::Max && !GetDatas().empty() ? GetDatas()[0].values[size_t(define)] : 0;
}
