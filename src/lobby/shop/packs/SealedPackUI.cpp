#include "lobby/shop/packs/SealedPackUI.h"

#include "cards/items/ItemTBL.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"

COMPONENT(SealedPackUI)

// On the shelf it is the picture "Goods/pack-star".
std::string SealedPackUI::LookOf(int itemTID) {
    auto item = ItemTBL::GetData(itemTID);
    return item ? item->itemIcon.substr(item->itemIcon.rfind('/') + 1) : "";
}

void SealedPackUI::Apply(int itemTID) {
    std::string look = LookOf(itemTID), pieces = "SealedPack/" + (look.empty() ? "plain" : look);
    body->SetSprite(Assets::Load<Sprite>(pieces + "-body"));
    strip->SetSprite(Assets::Load<Sprite>(pieces + "-strip"));
}
