#pragma once
#include "cards/items/ItemManager.h"
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class InvenBoxUI;
class ItemExchangeBoxUI;
class MailBoxUI;
class PopupFrameUI;
class TabFrameUI;

// Letters, the items that the player owns, and what he can trade them for.
class MailInvenBoxUI : public UIBase {
public:
    NESTED_ENUM(Tab, Mail, Inven, Exchange)

    static void Open(Tab tab);
    static void Active();  // that of the letters waits for them
    static void Close();

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    void InitTabs();
    void Refresh();
    void RefreshCustomNoti();
    void ShowPage();
    void OnSelectMainTab(int mainTab);
    void OnOpenItemUseBox(const Shared<ItemBase>& item);
    static void AskToUse(const Shared<ItemBase>& item, int count);
    void OnClickClose();
    void ClosePopup();

    Ref<PopupFrameUI> frameUI;
    Ref<TabFrameUI> tabFrameUI;
    Ref<MailBoxUI> mailBoxUI;
    Ref<InvenBoxUI> invenBoxUI;
    Ref<ItemExchangeBoxUI> itemExchangeBoxUI;
    Tab curTab = Tab::Mail;

    FIELDS(UIBase, frameUI, tabFrameUI, mailBoxUI, invenBoxUI, itemExchangeBoxUI)
    METHODS(OnClickClose)
};
