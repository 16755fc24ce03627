#include "ui/app/ShopEntry.h"

#include "facts/locks/ContentsID.h"
#include "facts/shop/ShopEntryTables.h"
#include "protocol/shop/Offers.h"
#include "ui/app/AppMove.h"

void Shop::Utility::Enter(int introType) {
    constexpr int kindStep = 100, categoryStep = 10;
    auto intro = ShopIntroTBL::GetData(introType);
    int kind = intro ? std::max(intro->shopKind, 1) : 1, category = intro ? intro->shopCategory % 10 : 0;
    AppMove::Enter(ContentsID::shop, ContentsID::shop + (kind - 1) * kindStep + category * categoryStep);
}

void Shop::Utility::CheckTimeLimit(int sceneNo) {
    if (sceneNo > 0) Net::GProtocol::OnSend_R_SHOP_TIME_LIMIT_EXISTS_CHECK();
}
