#include "lobby/shop/packs/StartFX.h"

#include "cards/PlayerBase.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/Director.h"
#include "runtime/object/Reflect.h"

COMPONENT(Shop::StartFX)

namespace Shop {
void StartFX::Enter() {
    Cards stars = newCards();
    std::erase_if(stars, [](auto& card) { return !Director::IsDirectingCard(*card); });
    BaseFX::Enter();
    isSkippable = false;
    director().Prepare(std::move(stars));
}

void StartFX::OnClickNextStep() {
    if (isSkippable && director().isPrepared()) ShowFirst();
}

void StartFX::ShowFirst() {
    ui->currentIdx = -1;
    OnNextOpen();
}
}  // namespace Shop
