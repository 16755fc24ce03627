#include "lobby/profile/looks/UserInfoEmblemBoxUI.h"

#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "account/UserKindTBL.h"
#include "lobby/profile/looks/UserInfoEmblemItemUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/Looks.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/UnitScrollRectUI.h"

RECORD(UserInfoEmblemBoxUI::SelectItemStateUI)
COMPONENT(UserInfoEmblemBoxUI)
POPUP(UserInfoEmblemBoxUI, 25, Popup::Page, 960, UIResc(UserInfoEmblemBoxUI::RESC_ID))

static User::EmblemManager& Emblems() { return UserInfo::Inst().emblemMgr; }

void UserInfoEmblemBoxUI::Open(Action<int> onShop, Action<int> onEquip) {
    LookBoxUI::Open(MainUI::Open<LookBoxUI>(UI::UserInfoEmblemBoxUI, false), std::move(onShop), std::move(onEquip));
}

void UserInfoEmblemBoxUI::Close() { MainUI::InactiveUI(UI::UserInfoEmblemBoxUI); }

std::vector<LookBoxUI::Kind> UserInfoEmblemBoxUI::Kinds() const {
    std::vector<Kind> kinds;
    for (int kind : Emblems().GetActiveFilterList()) kinds.push_back({kind, UserEmblemKindTBL::GetStringTID(kind)});
    return kinds;
}

std::vector<int> UserInfoEmblemBoxUI::Listed(int kind) const { return Emblems().GetSortList(kind); }

// What the player owns he has earned, whatever the service has listed so far.
std::optional<LookBoxUI::Look> UserInfoEmblemBoxUI::Find(int TID) const {
    auto emblem = UserEmblemListTBL::GetData(TID);
    if (!emblem) return {};
    return Look{.owned = Emblems().Get(TID),
                .isWorn = TID == Emblems().GetCurrentTID(),
                .isUnLock = Emblems().isContain(TID) || Emblems().GetUnLockState(TID),
                .isReward = emblem->isReward(),
                .shopLink = emblem->linkID,
                .appMove = emblem->linkType};
}

void UserInfoEmblemBoxUI::ApplyList(const std::vector<int>& TIDs) {
    scrollEmblem->RemoveAll();
    for (int TID : TIDs) {
        auto item = scrollEmblem->AddItem<UserInfoEmblemItemUI>();
        auto look = *Find(TID);
        item->Apply(TID);
        item->SetUnLockState(look.isUnLock);
        if (look.owned) item->SetEquipState(look.isWorn);
        item->SetToggleState(TID == selectTID);
        item->onClickItem = Bind(this, &UserInfoEmblemBoxUI::OnSelectItem);
    }
    scrollEmblem->ResetPosition();
}

void UserInfoEmblemBoxUI::ApplyDetails(const Look& look) {
    auto emblem = UserEmblemListTBL::GetData(selectTID);
    UIUtil::SetImage(imgSelectEmblem, Manage::Emblem::Utility::GetUserEmblem(selectTID));
    UIUtil::SetText(txtEmblemName, emblem->nameStringTID);
    UIUtil::SetText(txtEmblemDescription,
                    look.isUnLock ? emblem->descriptionStringTID : emblem->unlockConditionDescTID);
    UIUtil::SetActive(goExpireTime, look.isUnLock);
    ApplyState(look);
}

void UserInfoEmblemBoxUI::ApplyState(const Look& look) const {
    if (!look.isUnLock)
        selectItemState.SetStateLock();
    else if (look.isWorn)
        selectItemState.SetStateEquip();
    else if (look.owned)
        selectItemState.SetStateNoneEquip();
    else
        selectItemState.SetStateUnLock(Manage::Emblem::Utility::GetTxt_GetMethod(selectTID));
}

void UserInfoEmblemBoxUI::ShowExpireTime(std::string_view text) { UIUtil::SetText(txtEmblemExpireTime, text); }

void UserInfoEmblemBoxUI::SelectItemStateUI::ShowEquipLabel(bool isShown) const {
    UIUtil::SetActive(sprite_EquipLabel, isShown);
    UIUtil::SetActive(label_State, !isShown);
    UIUtil::SetActive(sprite_StateBG, false);
}

void UserInfoEmblemBoxUI::SelectItemStateUI::SetStateNoneEquip() const {
    ShowEquipLabel(false);
    UIUtil::SetText(label_State, Texts::inYourLocker);
    label_State->SetColorOption(ColorUnit::State::Custom0);
}

void UserInfoEmblemBoxUI::SelectItemStateUI::SetStateUnLock(std::string_view howToGetIt) const {
    ShowEquipLabel(false);
    UIUtil::SetText(label_State, howToGetIt);
    label_State->SetColorOption(ColorUnit::State::Custom1);
    UIUtil::SetActive(sprite_StateBG, true);
}

void UserInfoEmblemBoxUI::SelectItemStateUI::SetStateLock() const {
    ShowEquipLabel(false);
    UIUtil::SetText(label_State, Texts::toBeEarned);
    label_State->SetColorOption(ColorUnit::State::Custom2);
}
