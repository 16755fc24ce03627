#pragma once
#include "facts/lobby/ShownProfile.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PageTrigger;
class PopupFrameUI;
class UserInfoBoxRecordUI;
class UserInfoDetailUI;
class UserInfoMasteryUI;
class UserInfoSkinPreviewUI;

// The profile of an account: who it is, how it plays, and what the player himself has learned.
class UserInfoBoxUI : public UIBase {
public:
    NESTED_ENUM(Tab, Detail, PlayBoard, PlayPattern, Mastery)

    using SetInfo = ShownProfile;

    static Ref<UserInfoBoxUI> inst();
    static Shared<SetInfo> GetSetInfo();

    // Asks for an account. Its answer opens the dashboard, and the box waits hidden with what was told.
    static void Open(int accountID);
    static void Open(const Shared<SetInfo>& setInfo, int accountID);
    static Ref<UserInfoBoxUI> Active(const Shared<SetInfo>& setInfo);
    static void ActiveForDashBoard();  // the account that the dashboard shows
    static void Close();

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
    static Ref<UserInfoBoxUI> Make();
    void Apply();
    void ApplyHead();
    void RefreshUIs();
    void FollowOwnAccount();

    void OnClickNameChange();
    void OnClickGoUnion();
    void OnClickShownSkin() { OnClickOpenSkinPreviewUI(GetSetInfo()->account.skinTID); }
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
