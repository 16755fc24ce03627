#pragma once
#include "ui/UIBase.h"

class PageTrigger;
class PopupFrameUI;
class UserInfoBoxRecordUI;
class UserInfoDetailUI;
class UserInfoMasteryUI;
class UserInfoSkinPreviewUI;

// The profile of the account that the dashboard shows: who it is, how it plays, and what the player himself has
// learned.
class UserInfoBoxUI : public UIBase {
public:
    static void Open();

    void Init() override;
    void Clear() override;
    bool Shuts() override;

    void OnClickOpenEmblemBoxUI();
    void OnClickOpenSkinBoxUI();
    void OnClickOpenSkinPreviewUI(int skinTID);
    void OnClickShop(int linkID);
    void OnEmblemChange(int emblemTID);
    void OnSkinChange(int skinTID);

private:
    void Apply();
    void ApplyHead();
    void RefreshUIs();

    void OnClickNameChange();
    void OnClickGoUnion();
    void OnClickShownSkin();
    void OnClickAppMove(int moveID);
    void OnClickClose();

    Ref<PopupFrameUI> uiFrame;
    Ref<PageTrigger> tgMainTab;
    Ref<UserInfoDetailUI> detailUI;
    Ref<UserInfoMasteryUI> attributeUI;
    Ref<UserInfoSkinPreviewUI> skinPreviewUI;
    Ref<UserInfoBoxRecordUI> actionUI, highlightUI;
    std::vector<Ref<SceneObject>> goHideBtnGroup;  // what only the player himself may do

    FIELDS(UIBase, uiFrame, tgMainTab, detailUI, attributeUI, actionUI, highlightUI, goHideBtnGroup)
    METHODS(OnClickOpenEmblemBoxUI, OnClickOpenSkinBoxUI, OnClickNameChange, OnClickGoUnion, OnClickShownSkin,
            OnClickAppMove, OnClickClose)
};
