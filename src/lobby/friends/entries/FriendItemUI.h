#pragma once
#include "ui/UIBase.h"

class Image;
class Text;
class Toggle;
struct FriendBase;

// Somebody's emblem, lit while he is online.
class FriendItemTopUI : public UIBase {
public:
    void Apply(const FriendBase& account);

private:
    Ref<Toggle> toggle_BG;
    Ref<Image> image_Emblem, image_EmblemBG;

    FIELDS(UIBase, toggle_BG, image_Emblem, image_EmblemBG)
};

// His name and level, and when he was here.
class FriendItemMidUI : public UIBase {
public:
    void Apply(const FriendBase& account);

private:
    Ref<Text> text_UserLevel, text_UserName, text_ConnectState;

    FIELDS(UIBase, text_UserLevel, text_UserName, text_ConnectState)
};

// What the rows of all friend lists share: who it is, and a drawer with what is needed less often.
class FriendItemUI : public UIBase {
public:
    using OnAccount = Action<int>;

    OnAccount onDetailBox;

protected:
    void ApplyBase(const FriendBase& account);

    int accountID = 0;

private:
    void OnClickViewDetail();
    void OnClickViewSimple();
    void OnClickDetailBox() { onDetailBox(accountID); }
    void OnOKSound();
    void OnCancelSound();
    void OnSelectSound();

    Ref<FriendItemTopUI> ui_TopUI;
    Ref<FriendItemMidUI> ui_MidUI;
    Ref<SceneObject> go_DetailGroup;

    FIELDS(UIBase, ui_TopUI, ui_MidUI, go_DetailGroup)
    METHODS(OnClickViewDetail, OnClickViewSimple, OnClickDetailBox, OnOKSound, OnCancelSound, OnSelectSound)
};
