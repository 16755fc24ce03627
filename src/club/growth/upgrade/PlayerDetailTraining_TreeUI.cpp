#include "club/growth/upgrade/PlayerDetailTraining_TreeUI.h"

#include "cards/PlayerFactory.h"
#include "cardviews/card/CardUtility.h"
#include "club/growth/upgrade/CardTreeNodeUI.h"
#include "facts/club/PromoteUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(PlayerDetailTraining_TreeUI)

namespace {
PlayerList CardsOfOwnClass(const PlayerBase& card) {
    PlayerList cards;
    for (auto design : PlayerTBL::FindPlayerTIDAndYear(card.playerTID(), card.year()))
        if (design->cardClassTID == card.cardClassTID()) cards.push_back(PlayerFactory::BuildNewCard(design->cardTID));
    return cards;
}
}  // namespace

void PlayerDetailTraining_TreeUI::Apply(const Shared<PlayerBase>& card) {
    SetActive(bool(card));
    if (!card) return;

    PlayerList better;
    bool isAmongBetter = false;
    for (auto& ofClass : MyClub::Utility::GetUpgradeMakePlayerList(*card)) {
        better.insert(better.end(), ofClass.cards.begin(), ofClass.cards.end());
        isAmongBetter |= ofClass.cardClassTID == card->cardClassTID();
    }
    auto basic = MyClub::Utility::GetDefaultPlayer(*card);
    const bool isGrowing = MyClub::Training(card->cardTID(), card->cardKindTID()).isGrowing();
    const bool hasTree = basic && !better.empty() && (isGrowing || isAmongBetter);

    uiBasic->SetActive(hasTree);
    UIUtil::SetActive(go_Arrow, hasTree);
    if (hasTree) uiBasic->Apply(basic, *card);
    ShowKinds(hasTree ? better : CardsOfOwnClass(*card), *card);
    const int desc = !hasTree        ? Texts::onlyCardOfSeason
                     : !isGrowing    ? Texts::bestCardOfSeason
                     : isAmongBetter ? Texts::canBecomeHisBest
                                     : Texts::canBeUpgraded;
    UIUtil::SetText(label_Desc, desc, Card::Utility::GetCardClassName(card->cardClassTID()));
}

void PlayerDetailTraining_TreeUI::ShowKinds(const PlayerList& cards, const PlayerBase& own) {
    uiKinds->ClearItem();
    for (auto& card : cards)
        if (card) uiKinds->AddItem<CardTreeNodeUI>()->Apply(card, own);
}
