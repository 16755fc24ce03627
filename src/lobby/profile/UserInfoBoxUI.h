#pragma once
#include "foundation/scenes/AppMove.h"
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class PageTrigger;
class PopupFrameUI;
class UserInfoSkinPreviewUI;

// The profile of an account: who it is, how it plays, and what the player himself has learned. It shows what the
// dashboard manager knows, and follows each answer.
class UserInfoBoxUI : public UIBase {
public:
    NESTED_ENUM(Tab, Detail, PlayBoard, PlayPattern, Mastery)

    static void Open(int accountID, Tab tab = Tab::Detail);  // asks for the account; the answer shows it
    static void Active();                                    // the account that was told last
    static void Refresh();
    static void Close();

    void Init() override;
    bool Shuts() override;

private:
    void Apply();
    void OnClickOpenSkinPreviewUI();
    void OnClickAppMove(int moveID) { AppMove::Action(moveID); }
    void OnClickClose();

    Ref<PopupFrameUI> uiFrame;
    Ref<PageTrigger> pages;
    Ref<UserInfoSkinPreviewUI> skinPreviewUI;
    std::vector<Ref<SceneObject>> goHideBtnGroup;  // what only the player himself may do

    FIELDS(UIBase, uiFrame, pages, goHideBtnGroup)
    METHODS(OnClickAppMove, OnClickOpenSkinPreviewUI, OnClickClose)
};
