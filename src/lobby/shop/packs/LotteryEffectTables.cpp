#include "lobby/shop/packs/LotteryEffectTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(LotteryEffectListTBL)
TABLE(LotteryEffectCameraTBL)

Row<LotteryEffectListData> LotteryEffectListTBL::GetData(int no, bool isPitcher, bool isLeftHand, bool isSpecialFace,
                                                         int pitcherHand) {
    auto fits = [](int cell, bool value) { return cell == Data::any || (cell > 0) == value; };
    return FirstThat([&](auto& row) {
        return row.orderNo == no && (row.isPitcher > 0) == isPitcher && fits(row.isLeftHand, isLeftHand) &&
               fits(row.isSpecialFace, isSpecialFace) &&
               (row.pitcherHand == Data::any || row.pitcherHand == pitcherHand);
    });
}
