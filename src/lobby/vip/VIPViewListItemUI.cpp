#include "lobby/vip/VIPViewListItemUI.h"

#include "cards/items/ItemUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Text.h"
#include "texts/Offers.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(VIPViewListItemUI)

void VIPViewListItemUI::Apply(int day, const ItemUnit& item, Type type, State state, bool bLast, bool bAni) {
    constexpr float untilTheBoxIsThere = 0.2f;
    bool isBase = type == Type::BaseItem;
    object().name = isBase ? "AtOnce" : Format("Day{0}", day);
    UIUtil::SetActive(go_BaseBGGroup, isBase);
    UIUtil::SetActive(go_DayBGGroup, !isBase);
    UIUtil::SetActive(sprite_Plus, isBase && !bLast);
    UIUtil::SetActive(sprite_Arrow, !isBase && !bLast);
    for (auto& sign : {sprite_Plus, sprite_Arrow})
        sign->SetColorOption(state == State::None ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    UIUtil::SetActive(btn_ItemDetail, isBase);
    ShowDetail(false);
    unit_Item->Apply(item.itemTID, item.itemCount, UnitItemUI::NameType::xCOUNT);
    UIUtil::SetText(label_ItemName, Items::Utility::GetItemName(item.itemTID));
    UIUtil::SetText(label_DayTitle, Texts::dayOfTicket, day);

    itemState = state;
    CancelCall(&VIPViewListItemUI::PlayAnimation);
    ani_CheckAni->SetTime(ani_CheckAni->Length());  // its last day may have left in the middle of the stamp
    ani_CheckAni->Sample();
    ShowState(bAni ? State::None : state);
    if (bAni) CallLater(&VIPViewListItemUI::PlayAnimation, untilTheBoxIsThere);
}

void VIPViewListItemUI::ShowState(State state) {
    UIUtil::SetActive(go_PassGroup, state == State::Pass);
    UIUtil::SetActive(go_CheckGroup, state == State::Check);
}

void VIPViewListItemUI::PlayAnimation() {
    ShowState(itemState);
    ani_CheckAni->Rewind();
    ani_CheckAni->Play();
}

void VIPViewListItemUI::ShowDetail(bool value) {
    bItemDetail = value;
    UIUtil::SetActive(go_ItemDetail, value);
    UIUtil::SetText(label_ItemDetail, value ? Texts::fewerDetails : Texts::moreDetails);
}
