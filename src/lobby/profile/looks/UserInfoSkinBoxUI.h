/*
 * Supplies the skin side of a LookBoxUI: which kinds and TIDs there are, the Look behind a TID,
 * and how the list, the details and the expiry text are drawn. The overrides for this are private,
 * so owners use Open, Close, SetActive and Shuts and leave the rest to the base.
 */
#pragma once
#include "lobby/profile/looks/LookBoxUI.h"

class Image;
class Text;
class UnitScrollRectUI;
class UserInfoSkinPreviewUI;

// The player's box of lobby skins. An owner that wants it as a page of its own makes it from RESC_ID.
class UserInfoSkinBoxUI : public LookBoxUI {
public:
    static constexpr int RESC_ID = 15002;

    static void Open(Action<int> onShop, Action<int> onEquip);
    static void Close();

    void SetActive(bool value) override;
    bool Shuts() override;

private:
    Notification::Type newsType() const override { return Notification::Type::GameUISkin; }
    std::vector<Kind> Kinds() const override;
    std::vector<int> Listed(int kind) const override;
    std::optional<Look> Find(int TID) const override;
    void ApplyList(const std::vector<int>& TIDs) override;
    void ApplyDetails(const Look& look) override;
    void ShowExpireTime(std::string_view text) override;
    void OnClickPreview();

    Ref<UnitScrollRectUI> scrollSkin;
    Ref<Image> imgSelectSkin;
    Ref<Text> txtSkinName, txtSkinDescription, txtSkinExpireTime;
    Ref<SceneObject> goBlock;
    // Left out of FIELDS, unlike the refs above: the preview has a RESC_ID of its own, from which
    // its owner makes it.
    Ref<UserInfoSkinPreviewUI> skinPreviewUI;

    FIELDS(LookBoxUI, scrollSkin, imgSelectSkin, txtSkinName, txtSkinDescription, txtSkinExpireTime, goBlock)
    METHODS(OnClickPreview)
};
