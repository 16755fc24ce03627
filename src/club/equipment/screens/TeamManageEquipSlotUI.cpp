#include "club/equipment/screens/TeamManageEquipSlotUI.h"

#include "cards/utility/TextUtility.h"
#include "club/equipment/screens/TeamManageEquipListBoxUI.h"
#include "facts/club/equipment/EquipRules.h"
#include "facts/club/equipment/EquipUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/pictures/IconUtility.h"

COMPONENT(TeamManageEquipSlotUI)

using Manage::Utility::GetString;

namespace {
struct WearTexts {
    int title, noneWorn, noneSeen, choose;  // noneSeen doesn't say whose team it is
};
constexpr WearTexts uniformTexts{Texts::wordUniform, Texts::ownColoursWearUniform, Texts::otherTeamsOwnColours,
                                 Texts::chooseUniform};
constexpr WearTexts patchTexts{Texts::wordPatch, Texts::noPatchWearOne, Texts::otherTeamWearsNoPatch,
                               Texts::choosePatch};
}  // namespace

void TeamManageEquipSlotUI::Apply(int itemUID, int itemTID, int effectTID, const ExpireTimer& expiry,
                                  MyClub::EquipType newType) {
    bool isWorn = itemUID >= 1;
    uID = isWorn ? itemUID : -1;
    type = newType;
    SetStaticUIs();
    UIUtil::SetActive(go_Empty, !isWorn);
    UIUtil::SetActive(go_Equipped, isWorn);
    UIUtil::SetActive(button_Equip, !isWorn && !isReadOnly);
    UIUtil::SetActive(go_WornButtons, isWorn && !isReadOnly);
    UIUtil::SetActive(go_Remain, isWorn && !expiry.isExpire());
    remainTime.Watch(isWorn ? expiry : ExpireTimer());
    if (!isWorn) return;

    UIUtil::SetImage(image_Item, Manage::Utility::GetItemIcon(itemTID));
    UIUtil::SetText(text_ItemName, Manage::Utility::GetItemName(itemTID));
    UIUtil::SetText(text_Eff, MyClub::Utility::GetTeamEquipEff(effectTID));
    SetRemainTime();
}

void TeamManageEquipSlotUI::SetStaticUIs() {
    const WearTexts& texts = isPatch() ? patchTexts : uniformTexts;
    UIUtil::SetText(text_Title, texts.title);
    UIUtil::SetText(text_Empty, isReadOnly ? texts.noneSeen : texts.noneWorn);
    UIUtil::SetButtonName(button_Equip, texts.choose);
    UIUtil::SetImage(image_Empty, UIUtil::GetAtlas("Equipment"), isPatch() ? "no-patch" : "no-uniform");
}

void TeamManageEquipSlotUI::SetRemainTime() {
    UIUtil::SetText(text_Remain, Texts::contractTimeLeft, remainTime.text());
}

void TeamManageEquipSlotUI::OnFrame() {
    auto tick = remainTime.Update();
    if (tick == Countdown::Tick::Changed) SetRemainTime();
    if (tick == Countdown::Tick::Over) onExpire(uID, type);
}

void TeamManageEquipSlotUI::OnClickEquip() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    TeamManageEquipListBoxUI::Open(type, Bind(this, [this](int chosenUID) { onClickEquip(chosenUID, type); }));
}

void TeamManageEquipSlotUI::OnClickChange() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MessageBoxUI::Ask(MyClub::EquipRules::IsDelChange(type) ? Texts::oldOneGoes : Texts::oldOneStays,
                      Bind(this, &TeamManageEquipSlotUI::OnClickEquip), Texts::changeEquipment);
}

void TeamManageEquipSlotUI::OnClickDelete() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    auto remove = [this] {
        if (uID >= 1) onClickDelete(uID, type);
    };
    MessageBoxUI::Ask(Texts::askToDiscard, Bind(this, remove), Texts::discard);
}
