#include "cardviews/lineup/inven/InvenLineupCardSetUI.h"

#include "cards/club/MyClubInfo.h"
#include "cardviews/card/PlayerCard.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(InvenLineupCardUI)
COMPONENT(InvenLineupCardSetUI)

void InvenLineupCardUI::Apply(const Shared<PlayerBase>& card, bool canBeFilled) {
    detail = {.isMyPlayer = true, .isUseTab = true, .teamTID = DataCenter::Inst::myClubMgr->teamTID};
    Show(card);
    goFree->SetActive(!card && !canBeFilled);
    if (!card && canBeFilled) cardUI->SetEmpty();
}

void InvenLineupCardUI::SetCard() {
    BaseLineupCardUI::SetCard();
    if (playerBase && playerBase->myClubInfo) cardUI->SetUpgradeTag(playerBase->myClubInfo->isAbleUpgrade());
}

void InvenLineupCardSetUI::OnCreated() {
    for (auto& place : lstCards) {
        place->onSelectPlayer = Bind(this, [this](Shared<PlayerBase> card) { onSelectPlayer(card); });
        place->onLongPress = Bind(this, [this](Shared<PlayerBase> card) { onLongPress(card); });
        place->onSelectEmpty = Bind(this, [this] { onSelectEmpty(); });
    }
}

void InvenLineupCardSetUI::Apply(const PlayerList& cards, const PlayerList& selected, int capacity, int firstIndex) {
    for (int index = firstIndex; auto& place : lstCards) {
        bool hasCard = index < int(cards.size());
        place->SetActive(hasCard || index < capacity);
        place->Apply(hasCard ? cards[size_t(index)] : nullptr, bool(onSelectEmpty));
        ++index;
    }
    SetSelect(selected);
}

void InvenLineupCardSetUI::SetSelect(const PlayerList& selected) {
    for (auto& place : lstCards) {
        bool isChosen = std::ranges::any_of(selected, [&](auto& card) { return card->cardUID == place->cardUID(); });
        place->SetSelect(isChosen, LineupUI::CardSelect::Normal);
    }
}

Ref<InvenLineupCardUI> InvenLineupCardSetUI::GetCardItem(int index) const {
    return index >= 0 && index < childCount() ? lstCards[size_t(index)] : Ref<InvenLineupCardUI>();
}
