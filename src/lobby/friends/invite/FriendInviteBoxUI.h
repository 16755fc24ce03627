#pragma once
#include "runtime/base/Enum.h"
#include "ui/Popup.h"
#include "ui/UIBase.h"

class FriendInviteListUI;
class PopupFrameUI;
class TabFrameUI;
class Text;

// Invites a friend who is online: to a friendly match, or into a championship's room. Each kind has a box of its own.
class FriendInviteBoxUI : public UIBase {
public:
    NESTED_ENUM(InviteType, None, QuickMatch, Championship, Max)

    static void Open(InviteType type);
    static void Close(InviteType type);
    static bool IsOpen(InviteType type);
    static InviteType openType();  // None when neither is

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    static const Popup& GetUIType(InviteType type);
    void OnClickFriendTab();
    void OnClickUnionTab();
    void OnClickClose() { SetActive(false); }

    Ref<PopupFrameUI> frameUI;
    Ref<TabFrameUI> tabFrameUI;
    Ref<Text> text_Heading;
    Ref<FriendInviteListUI> listUI;
    InviteType inviteType = InviteType::None;

    FIELDS(UIBase, frameUI, tabFrameUI, text_Heading, listUI)
    METHODS(OnClickUnionTab, OnClickClose)
};
