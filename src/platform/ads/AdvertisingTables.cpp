/*
 * Registers the advertising tables and finds an effect's reward within its contentsTID group,
 * where the first match wins.
 */
#include "platform/ads/AdvertisingTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(AdvertisingContentsTBL)
TABLE(AdvertisingSettingTBL)
TABLE(AdvertisingEffectRewardTBL)

Row<AdvertisingEffectRewardData> AdvertisingEffectRewardTBL::GetData(int contentsTID, int effectTID) {
    for (auto& reward : GetDatas(contentsTID))
        if (reward.advertisingEffectTID == effectTID) return &reward;
    return {};
}
