#pragma once
#include "lobby/mail/MailInvenBox.h"
#include "ui/UIBase.h"

class InvenBoxUI;
class ItemExchangeBoxUI;
class MailBoxUI;
class PopupFrameUI;
class TabFrameUI;

// Letters, the items that the player owns, and what he can trade them for.
class MailInvenBoxUI : public UIBase {
public:
    static void OpenMailBox() { Open(MailInvenBox::MainTab::Mail); }  // it shows once all letters are there
    static void OpenInvenBox() { Open(MailInvenBox::MainTab::Inven); }
    static void OpenExchangeBox() { Open(MailInvenBox::MainTab::Exchange); }
    static void Open(MailInvenBox::MainTab tab);
    static void Close();

    static Ref<MailInvenBoxUI> Instance();
    static MailInvenBox::SetInfo& GetSetInfo();
    static void Active();      // shows it with the letters as they are now
    static void RefreshBox();  // items or offers changed

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    void InitTabs();
    void Refresh();
    void RefreshCustomNoti();
    void ShowPage(MailInvenBox::MainTab tab);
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

    FIELDS(UIBase, frameUI, tabFrameUI, mailBoxUI, invenBoxUI, itemExchangeBoxUI)
    METHODS(OnClickClose)
};
