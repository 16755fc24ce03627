#include "lobby/shop/screens/ShopTabItemUI.h"

#include "facts/notification/Notification.h"
#include "facts/shop/ShopKindTBL.h"
#include "facts/shop/ShopTables.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ShopTabItemUI)

void ShopTabItemUI::Apply(const ShopKindData& kind, bool isLast) {
    TID = kind.kindTID;
    object().name = Format("ShopMainTab_{0:D2}", TID);
    UIUtil::SetActive(image_Line, !isLast);
    Show(kind.name, kind.rescName, kind.isNotification);
}

void ShopTabItemUI::Apply(const ShopCategoryData& category) {
    TID = category.TID;
    object().name = Format("ShopSubTabItem_{0:D2}_{1:D2}", category.kindTID, TID);
    UIUtil::SetActive(image_Line, false);
    Show(category.name, category.rescName, category.isNotification);
}

void ShopTabItemUI::Show(const std::string& name, const std::string& icon, bool isNotification) {
    UIUtil::SetText(text_Name, name);
    UIUtil::SetImage(image_Icon, "Shop", icon);
    UIUtil::SetActive(go_gameNoti,
                      isNotification && DataCenter::Inst::notificationMgr->IsValid(Notification::Type::ShopFree));
}

void ShopTabItemUI::SetSelect(bool isSelected) {
    UIUtil::SetButtonEnabled(button_Object, !isSelected);
    UIUtil::SetActive(go_Chosen, isSelected);
}

void ShopTabItemUI::OnClickTab() {
    AppSound::PlayUISound(UIEffectSound::Select);
    if (onSelectTab) onSelectTab(TID);
}
