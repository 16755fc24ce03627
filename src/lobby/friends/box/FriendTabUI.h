#pragma once
#include "lobby/friends/box/FriendBox.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class ToolTipUI;
class UnitScrollRectUI;

// A page of the friend box: a list, or a word on why it is empty.
class FriendTabUI : public UIBase {
public:
    virtual void Apply(const Shared<FriendBox::SetInfo>& info);  // it was chosen
    virtual void Refresh() {}                                    // an answer is there

    FriendBox::MainTab mainTabType = FriendBox::MainTab::Friend;

protected:
    void BeginList(bool isEmpty);
    static void OnDetailBox(int accountID);
    static void Confirm(int titleID, std::string question, Action<> onOk);

    Shared<FriendBox::SetInfo> setInfo;
    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<SceneObject> go_EmptyGroup;
    Ref<ToolTipUI> ui_ToolTip;

    FIELDS(UIBase, mainTabType, unit_Scroll, go_EmptyGroup, ui_ToolTip)
};
