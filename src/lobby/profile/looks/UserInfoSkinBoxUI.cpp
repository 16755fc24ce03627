#include "lobby/profile/looks/UserInfoSkinBoxUI.h"

#include "account/UserInfo.h"
#include "account/UserKindTBL.h"
#include "foundation/tables/UserSkinListTBL.h"
#include "lobby/profile/looks/UserInfoSkinItemUI.h"
#include "lobby/profile/looks/UserInfoSkinPreviewUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/SkinUtility.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(UserInfoSkinBoxUI)
POPUP(UserInfoSkinBoxUI, 26, Popup::Page, 960, UIResc(UserInfoSkinBoxUI::RESC_ID))

static User::SkinManager& Skins() { return UserInfo::Inst().skinMgr; }

void UserInfoSkinBoxUI::Open(Action<int> onShop, Action<int> onEquip) {
    LookBoxUI::Open(MainUI::Open<LookBoxUI>(UI::UserInfoSkinBoxUI, false), std::move(onShop), std::move(onEquip));
}

void UserInfoSkinBoxUI::Close() { MainUI::InactiveUI(UI::UserInfoSkinBoxUI); }

void UserInfoSkinBoxUI::SetActive(bool value) {
    UIUtil::SetActive(skinPreviewUI, false);
    LookBoxUI::SetActive(value);
}

bool UserInfoSkinBoxUI::Shuts() { return (skinPreviewUI && skinPreviewUI->Shuts()) || LookBoxUI::Shuts(); }

std::vector<LookBoxUI::Kind> UserInfoSkinBoxUI::Kinds() const {
    std::vector<Kind> kinds;
    for (int kind : Skins().GetActiveFilterList()) kinds.push_back({kind, UserSkinKindTBL::GetStringTID(kind)});
    return kinds;
}

std::vector<int> UserInfoSkinBoxUI::Listed(int kind) const { return Skins().GetSortList(kind); }

std::optional<LookBoxUI::Look> UserInfoSkinBoxUI::Find(int TID) const {
    auto skin = UserSkinListTBL::GetData(TID);
    if (!skin) return {};
    return Look{.owned = Skins().Get(TID),
                .isWorn = TID == Skins().GetCurrentTID(),
                .isReward = skin->isReward(),
                .shopLink = skin->shopLinkTID,
                .appMove = skin->appMoveTID};
}

void UserInfoSkinBoxUI::ApplyList(const std::vector<int>& TIDs) {
    constexpr int coveredKind = 2;  // the third of the dropdown
    UIUtil::SetActive(goBlock, selectFilterIndex == coveredKind);
    scrollSkin->RemoveAll();
    for (int TID : TIDs) {
        auto item = scrollSkin->AddItem<UserInfoSkinItemUI>();
        item->Apply(TID);
        item->SetUseableState(Skins().isContain(TID));
        item->SetEquipState(TID == Skins().GetCurrentTID());
        item->SetToggleState(TID == selectTID);
        item->onClickItem = Bind(this, &UserInfoSkinBoxUI::OnSelectItem);
    }
    scrollSkin->ResetPosition();
}

void UserInfoSkinBoxUI::ApplyDetails(const Look&) {
    auto skin = UserSkinListTBL::GetData(selectTID);
    UIUtil::SetImage(imgSelectSkin, Manage::Skin::Utility::GetImage_UserSkinPreview(selectTID));
    UIUtil::SetText(txtSkinName, skin->skinNameTID);
    UIUtil::SetText(txtSkinDescription, skin->skinDescTID);
}

void UserInfoSkinBoxUI::ShowExpireTime(std::string_view text) { UIUtil::SetText(txtSkinExpireTime, text); }

void UserInfoSkinBoxUI::OnClickPreview() {
    if (!skinPreviewUI)
        skinPreviewUI = MakeUI<UserInfoSkinPreviewUI>(&object(), UIResc(UserInfoSkinPreviewUI::RESC_ID));
    skinPreviewUI->SetActive(true);
    skinPreviewUI->Apply(selectTID);
    AppSound::PlayUISound(UIEffectSound::Ok);
}
