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
    if (ui->isSigning && stars.empty()) return ShowFirst();
    BaseFX::Enter();
    isSkippable = false;
    for (auto& part : go_Sealed) part->SetActive(!ui->isSigning);
    director().Prepare(std::move(stars));
}

void StartFX::OnFrame() {
    if (ui->isSigning && director().isPrepared()) ShowFirst();
}

void StartFX::OnClickNextStep() {
    if (isSkippable && director().isPrepared()) ShowFirst();
}

void StartFX::ShowFirst() {
    ui->currentIdx = -1;
    OnNextOpen();
}
}  // namespace Shop
