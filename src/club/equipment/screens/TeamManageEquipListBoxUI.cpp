/*
 * Lets the player pick a uniform or a patch among those still valid. Open sets type and callback
 * before Refresh, which builds the rows and selects one; that row reports to OnClickItem, which
 * fills in the details. Two countdowns are read on each frame: one redraws the selected item's
 * time, the other rebuilds the list when the next item runs out. Equipping hands the item's UID to
 * the callback and changes nothing here.
 */
#include "club/equipment/screens/TeamManageEquipListBoxUI.h"

#include "cards/tables/UniformListTBL.h"
#include "club/equipment/screens/MyClubTeamManageEquipListItemUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/EquipRules.h"
#include "facts/club/equipment/EquipUtility.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/shop/ShopEntryTables.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/ShopEntry.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/pictures/IconUtility.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(TeamManageEquipListBoxUI)
POPUP(MyClubTeamManageEquipListBoxUI, 93, Popup::Page, 920, UIResc("MyClub", "MyClubTeamManageEquipListBoxUI"))

namespace {

// Returns the id of a text. The effect type decides which table itemEffectValue is looked up in;
// if that has no row, the item's own description serves.
int DescriptionOf(const ItemData& item) {
    if (item.itemEffectType == ItemEffectType::UniformPatch) {
        auto patch = PatchListTBL::GetData(item.itemEffectValue);
        return patch ? patch->descTID : item.descStringTID;
    }
    auto uniform = UniformListTBL::GetData(item.itemEffectValue);
    return uniform ? uniform->descriptionTID : item.descStringTID;
}
}  // namespace

void TeamManageEquipListBoxUI::Open(MyClub::EquipType type, Action<int> onClickEquip) {
    auto box = MainUI::Open<TeamManageEquipListBoxUI>(UI::MyClubTeamManageEquipListBoxUI);
    bool isPatch = type == MyClub::EquipType::Patch;
    box->type = type;
    box->onClickEquip = std::move(onClickEquip);
    box->uiFrame->SetTitle(isPatch ? Texts::yourPatches : Texts::yourUniforms);
    UIUtil::SetText(box->text_Hint, isPatch ? Texts::chooseWornPatch : Texts::chooseWornUniform);
    // A choice left from an earlier opening is dropped, so Refresh starts with the first row.
    box->selItem = {};
    box->Refresh();
}

void TeamManageEquipListBoxUI::Refresh() {
    auto items = ItemManager::Inst().GetItems({ItemStorageCategory::MyClub, MyClub::EquipRules::EffectTypeOf(type)});
    std::erase_if(items, [](auto& item) { return !item->itemUnit.isValid(); });  // their time is over
    // Runs before the test for an empty list, so that an end watched earlier is replaced in that
    // case too.
    WatchNextEnd(items);
    if (items.empty()) {
        // This also happens when the last item runs out while the page is open.
        SetActive(false);
        MessageBoxUI::Open(MsgType::Ok, Texts::noUniformsOrPatches);
        return;
    }
    uiScrollRect->Init();
    uiScrollRect->RemoveAll();
    for (auto& item : items) {
        auto row = uiScrollRect->AddItem<MyClubTeamManageEquipListItemUI>();
        row->Apply(item, item->itemUID == equipUID());
        // Has to be set before Select below, which calls it at once.
        row->onClickItem = Bind(this, &TeamManageEquipListBoxUI::OnClickItem);
    }
    uiScrollRect->ResetPosition();
    // A rebuild keeps the player's choice if it is still listed; otherwise, and on opening, row 0
    // is taken. Rows were added in the order of items, so the position is also the row's index: a
    // choice at items[2] selects row 2.
    const auto chosen = std::ranges::find(items, selItem);
    uiScrollRect->FindItem<MyClubTeamManageEquipListItemUI>(chosen == items.end() ? 0 : int(chosen - items.begin()))
        ->Select();
}

void TeamManageEquipListBoxUI::WatchNextEnd(const std::vector<Shared<ItemBase>>& items) {
    // Looks for the earliest end among the timers still running. The empty timer is taken as
    // expired, so the first running one replaces it, and after that only an earlier one does: ends
    // at 30, 10 and 20 lead to 30, then 10, which stays.
    ExpireTimer next;
    for (auto& item : items)
        if (auto& own = item->itemUnit.expireTimer; !own.isExpire())
            if (next.isExpire() || own.expireTime() < next.expireTime()) next = own;
    nextEnd.Watch(next);
}

int TeamManageEquipListBoxUI::equipUID() const {
    // The result of Find is used untested, so the type must be one that it knows.
    return DataCenter::Inst::myClubMgr->teamOption->equip.Find(type)->uID;
}

void TeamManageEquipListBoxUI::OnClickItem(Shared<ItemBase> item) {
    // No sound when a rebuild selects the same item again; the details below are still redrawn, as
    // the worn item may have changed.
    if (item != selItem) AppSound::PlayUISound(UIEffectSound::Select);
    // Has to be set before ShowTime, which reads the item from here.
    selItem = item;
    UIUtil::SetImage(image_Icon, Manage::Utility::GetItemIcon(item->itemTID()));
    UIUtil::SetText(text_ItemName, item->itemData()->itemName());
    UIUtil::SetText(text_Desc, DescriptionOf(*item->itemData()));
    UIUtil::SetText(text_Eff, MyClub::Utility::GetTeamEquipEff(item->itemUnit.itemEffectTID));
    UIUtil::SetActive(goEquipState, item->itemUID == equipUID());
    UIUtil::SetButtonEnabled(button_Equip, item->itemUID != equipUID());
    remainTime.Watch(item->itemUnit.expireTimer);
    // Writes the time at once; OnFrame writes it again only after a change.
    ShowTime();
}

void TeamManageEquipListBoxUI::ShowTime() {
    UIUtil::SetText(text_RemainTime,
                    selItem->itemUnit.expireType == ItemUnitEx::expires ? Texts::contractTimeLeft : Texts::fromWhenWorn,
                    MyClubTeamManageEquipListItemUI::TimeOf(*selItem));
}

void TeamManageEquipListBoxUI::OnFrame() {
    if (remainTime.Update() == Countdown::Tick::Changed) ShowTime();
    // Refresh watches the following end, so items that run out one after another each lead to a
    // rebuild.
    if (nextEnd.Update() == Countdown::Tick::Over) Refresh();
}

void TeamManageEquipListBoxUI::OnClickEquip() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    // The page is closed before the callback runs, so whatever that opens comes after the closing.
    // The chosen item is still held and can be read.
    SetActive(false);
    onClickEquip(selItem->itemUID);
}

void TeamManageEquipListBoxUI::OnClickShop() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    SetActive(false);
    Shop::Utility::Enter(+ShopIntro::MyClub_Main);
}
