#include "lobby/shop/packs/NormalCardFX.h"

#include "lobby/shop/packs/ResultFX_Page.h"
#include "runtime/object/Reflect.h"

COMPONENT(NormalCardFX)

void NormalCardFX::Apply(Shop::Cards cards) {
    newCards = std::move(cards);
    curState = curIndex = 0;
    isSkippable = false;
    ui_Page->onDealt = Bind(this, &NormalCardFX::OnSkipable);
    CallLater(&NormalCardFX::OnSkipable, 0.5f);  // the pack has come to rest
    Refresh();
}

void NormalCardFX::Refresh() {
    for (size_t i = 0; i < groups.size(); ++i) groups[i]->SetActive(i == curState);
    if (curState >= groups.size()) return onClose();
    if (!isDealing()) return;
    isSkippable = false;
    ui_Page->ApplyResultCard(newCards, curIndex);
}

void NormalCardFX::OnClickNext() {
    if (newCards.empty() || !isSkippable) return;
    if (!isDealing() || curIndex >= newCards.size()) ++curState;
    Refresh();
}
