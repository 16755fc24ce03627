/*
 * Shows the designs that share a card's player and year as a scrolling tree. CardTree::Of looks
 * them up and sorts them; the tree view then fills the normal place and adds a row for each class
 * that has designs, and each row fills a pool of design widgets. Pressing a design reports it and
 * releasing it reports null, and both travel through the row to the tree's own onClickKind.
 */
#include "cardviews/detail/PlayerDetailStat_TreeUI.h"

#include "cards/growth/UpgradeTables.h"
#include "cards/tables/PlayerDefineClassTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/CardDetail.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitPoolUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(PlayerDetailStat_TreeKindUI)
COMPONENT(PlayerDetailStat_TreeClassUI)
COMPONENT(PlayerDetailStat_TreeUI)

CardTree CardTree::Of(const PlayerBase& card) {
    CardTree tree;
    auto designs = PlayerTBL::FindPlayerTIDAndYear(card.playerTID(), card.year());
    for (auto& design : designs) {
        auto kind = PlayerDefineKindTBL::GetData(design->cardKindTID);
        if (kind && kind->isUpgradable) tree.normal = designs.front();
        if (design != tree.normal) tree.classes[design->cardClassTID].push_back(design);
    }
    return tree;
}

void PlayerDetailStat_TreeKindUI::Apply(int currentCardTID, Row<PlayerData> design) {
    pData = design;
    SetActive(bool(design));
    if (!design) return;
    uiCard->SetPlayer(design->cardTID);
    uiCard->SetActiveCondition(false);
    // A design without a title of its own goes by the name of its kind.
    UIUtil::SetText(label_TitleHolder, design->titleName.empty() ? Card::Utility::GetCardKindName(design->cardKindTID)
                                                                 : design->titleName);
    bool isCurrent = design->cardTID == currentCardTID;
    auto look = MyClubCardTreeTBL::GetData(design->cardClassTID);
    UIUtil::SetActive(go_Current, isCurrent);
    // The class background marks the current card alone, and needs a table row to take its picture
    // from.
    UIUtil::SetActive(image_Bg_Class, isCurrent && look);
    if (look) UIUtil::SetImage(image_Bg_Class, UIUtil::GetAtlas("MyClubCardTreeIcon"), look->bgName);
}

void PlayerDetailStat_TreeClassUI::Apply(int classTID, int currentCardTID, const std::vector<Row<PlayerData>>& designs,
                                         bool isOne) {
    // Without this, a second Apply would add its designs to those of the first.
    kinds->ClearItem();
    for (auto& design : designs) {
        auto kind = kinds->AddItem<PlayerDetailStat_TreeKindUI>();
        // The row's handler is passed on here, so whoever owns the row has to set onClickKind
        // before calling Apply.
        kind->onClickIcon = onClickKind;
        kind->Apply(currentCardTID, design);
    }
    UIUtil::SetText(text_Title, Texts::specialCard, Card::Utility::GetCardClassName(classTID));
    if (auto look = MyClubCardTreeTBL::GetData(classTID)) {
        UIUtil::SetColor(text_Title, look->colorTID);
        UIUtil::SetColor(image_Bin, look->colorTID);
    }
    UIUtil::SetActive(image_UpgradeLine, !isOne);
}

void PlayerDetailStat_TreeUI::Apply(const Shared<PlayerBase>& card) {
    uiScrollRect->Init();
    // Emptied before the card is checked, so that rows of an earlier card are gone even when there
    // is none now.
    uiScrollRect->RemoveAll();
    SetActive(bool(card));
    if (!card) return;
    CardTree tree = CardTree::Of(*card);
    SetNormalKind(card->cardTID(), tree.normal);
    AddClasses(card->cardTID(), tree);
    UIUtil::SetActive(go_Alone, tree.classes.empty());
    // Comes after the rows are added, so the list of a new card does not open where the last one
    // was scrolled to.
    uiScrollRect->ResetPosition();
}

Action<const PlayerData*> PlayerDetailStat_TreeUI::Forward() {
    // Reads onClickKind when it is called, not when it is bound, so a listener set after the rows
    // were made still hears them.
    return Bind(this, [this](const PlayerData* design) { onClickKind(design); });
}

void PlayerDetailStat_TreeUI::SetNormalKind(int currentCardTID, Row<PlayerData> design) {
    UIUtil::SetActive(go_Normal, bool(design));
    if (!design) return;
    uiNormalKind->onClickIcon = Forward();
    uiNormalKind->Apply(currentCardTID, design);
    UIUtil::SetText(text_NormalKind, Card::Utility::GetCardClassName(design->cardClassTID));
}

void PlayerDetailStat_TreeUI::AddClasses(int currentCardTID, const CardTree& tree) {
    auto allClasses = PlayerDefineClassTBL::GetClassList();
    size_t possible = allClasses.size();
    // Goes through the class table and not the map, so rows stand in the table's order and a class
    // without designs gets none. A design whose class is not in the table does not appear.
    for (auto& cardClass : allClasses) {
        auto designs = tree.classes.find(cardClass.tID);
        if (designs == tree.classes.end()) {
            --possible;
            continue;
        }
        auto row = uiScrollRect->AddItem<PlayerDetailStat_TreeClassUI>();
        // Must come before Apply, which hands this action to the designs of the row.
        row->onClickKind = Forward();
        row->Apply(cardClass.tID, currentCardTID, designs->second, possible == 1);
    }
}
