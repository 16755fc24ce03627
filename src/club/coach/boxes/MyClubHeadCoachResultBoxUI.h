#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class PageTrigger;

// Presents the candidate, and stays until the player has decided about him.
class MyClubHeadCoachResultBoxUI : public UIBase {
public:
    NESTED_ENUM(Page, Unpack, Detail)

    static void Open();
    static void ClosePopup();

    void OnBackKey() override {}

private:
    void ChangePage(Page page);
    void OnTouch() { ChangePage(Page::Detail); }

    Ref<PageTrigger> pageTrigger;

    FIELDS(UIBase, pageTrigger)
    METHODS(OnTouch)
};
