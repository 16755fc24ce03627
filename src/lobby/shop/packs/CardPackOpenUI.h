#pragma once
#include "lobby/shop/packs/BaseFX.h"

class LineupOfferUI;
class UnitCardUI;

// New cards without any show, a page for each tap, and at last who of them would better the lineup.
class CardPackOpenUI : public UIBase {
public:
    static void Open(Shop::Cards cardList);
    static void SetResult(bool isRemain);  // packs were left unopened: it says so when it closes
    static void Close();

    void OnBackKey() override { OnClickScreen(); }

private:
    static Ref<CardPackOpenUI> Get(bool active);
    void ApplyNextList();
    void OnClickScreen();
    void ClosePopup();

    std::vector<Ref<UnitCardUI>> uiCards;
    Ref<LineupOfferUI> ui_LineupOffer;
    Shop::Cards cardList;
    size_t next = 0;
    bool isRemain = false;

    FIELDS(UIBase, uiCards, ui_LineupOffer)
    METHODS(OnClickScreen)
};
