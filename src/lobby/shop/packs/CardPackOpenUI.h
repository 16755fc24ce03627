#pragma once
#include "lobby/shop/packs/BaseFX.h"

class UnitCardUI;

// New cards without any show, a page for each tap.
class CardPackOpenUI : public UIBase {
public:
    static void Open(Shop::Cards cardList);
    static void SetResult(bool isRemain);  // packs were left unopened: it says so when it closes
    static void Close();

    bool Shuts() override;

private:
    static Ref<CardPackOpenUI> Get(bool active);
    void ApplyNextList();
    void OnClickScreen();
    void ClosePopup();

    std::vector<Ref<UnitCardUI>> uiCards;
    Shop::Cards cardList;
    size_t next = 0;
    bool isRemain = false;

    FIELDS(UIBase, uiCards)
    METHODS(OnClickScreen)
};
