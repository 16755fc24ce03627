#include "club/growth/upgrade/PlayerDetailTraining_TreeUI.h"

#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "cards/growth/UpgradeTables.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardUtility.h"
#include "club/growth/upgrade/CardTreeNodeUI.h"
#include "facts/club/PromoteUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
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
    ShowPrice(*card);
}

// From the first training on he knows what waits at the end, and whether he can pay for it.
void PlayerDetailTraining_TreeUI::ShowPrice(const PlayerBase& own) {
    auto outcomes = MyClub::Growth::UpgradeOutcomes(*own.playerData(), MyClubPromoteData::normal);
    UIUtil::SetActive(go_Price, !outcomes.empty());
    if (outcomes.empty()) return;
    const MyClubPromoteData& upgrade = *outcomes.front();
    Manage::Utility::SetMoneyIcon(image_Price, upgrade.moneyType);
    UIUtil::SetText(label_Price, Texts::ownedOfPrice,
                    Manage::Utility::GetMoneyText(UserInfo::Inst().accountMoney.GetValue(upgrade.moneyType)),
                    Manage::Utility::GetMoneyText(upgrade.moneyValue));
}

void PlayerDetailTraining_TreeUI::ShowKinds(const PlayerList& cards, const PlayerBase& own) {
    uiKinds->ClearItem();
    for (auto& card : cards)
        if (card) uiKinds->AddItem<CardTreeNodeUI>()->Apply(card, own);
}
