#include "lobby/shop/packs/BaseFX.h"

#include "cards/PlayerBase.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/Director.h"
#include "runtime/object/Reflect.h"

COMPONENT(Shop::BaseFX)

namespace Shop {
void BaseFX::Initialize(CardOpenFX_N& show) {
    ui = &show;
    SetActive(false);
}

Director& BaseFX::director() const { return *ui->director; }
const Cards& BaseFX::newCards() const { return ui->newCards; }

Shared<PlayerBase> BaseFX::currentCard() const {
    return size_t(ui->currentIdx) < newCards().size() ? newCards()[size_t(ui->currentIdx)] : nullptr;
}

void BaseFX::OnNextOpen() {
    do ++ui->currentIdx;
    while (currentCard() && !Director::IsDirectingCard(*currentCard()));
    if (!currentCard()) return ui->ChangeStep(CardOpenStep::Result);
    director().SetDirectingCard(currentCard()->cardTID());
    ui->ChangeStep(CardOpenStep::Video);
}
}  // namespace Shop
