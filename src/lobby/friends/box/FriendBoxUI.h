#pragma once
#include "lobby/friends/box/FriendBox.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class FriendRequestUI;
class FriendTabUI;
class TabFrameUI;

// The player's friends, the requests, and the search for more. Each page asks for its list when it is chosen.
class FriendBoxUI : public UIBase {
public:
    static void Open(const FriendBox::SetInfo& info = {});  // it stays hidden until the service has answered
    static void Active();
    static void Close();

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    void Refresh();
    void OnSelectMainTab(int tab);
    void OnSelectRequestTab(int subTab);
    void ClosePopup();

    Ref<TabFrameUI> tabFrameUI;
    std::vector<Ref<FriendTabUI>> tabUIs;
    Ref<FriendRequestUI> friendRequestUI;
    Shared<FriendBox::SetInfo> setInfo;

    FIELDS(UIBase, tabFrameUI, tabUIs, friendRequestUI)
    METHODS(ClosePopup)
};
