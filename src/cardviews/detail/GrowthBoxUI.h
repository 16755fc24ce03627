#pragma once
#include "runtime/object/Shared.h"
#include "ui/MainUI.h"

// A box about a card's growth. It may open over the card's detail box, and takes the back key before that does.
class GrowthBoxUI : public UIBase {
public:
    static bool IsAnyOpen();

    void OnBackKey() override { OnClickClose(); }

protected:
    virtual void OnClose() { SetActive(false); }
    void OnClickClose();

    FIELDS(UIBase)
    METHODS(OnClickClose)
};
