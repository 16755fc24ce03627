#include "lobby/quickmenu/QuickMenuButtonUI.h"

#include "facts/locks/ContentsLock.h"
#include "facts/mail/ItemExchange.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/locks/ContentsLockUI.h"
#include "ui/notification/GameNotiIconUI.h"

COMPONENT(QuickMenuButtonUI)

using ContentsType = MainMenuQuickMenuUI::ContentsType;

namespace {
int ContentsOf(ContentsType type) {
    switch (type) {
        case ContentsType::Pratice: return 90090000;
        case ContentsType::Option: return 90070000;
        case ContentsType::Friend: return 90040000;
        case ContentsType::Alarm: return 90080000;
        case ContentsType::Mission: return 90050000;
        case ContentsType::Mail: return 90020000;
        case ContentsType::Inventory: return 90030000;
        case ContentsType::Exchange: return 90031000;
    }
    return 0;
}
}  // namespace

void QuickMenuButtonUI::Apply(const MainMenuQuickMenuUI::QuickButton& button) {
    object().name = NameOf(button.contentsType);
    UIUtil::SetImage(image_Icon, button.iconSprite);
    UIUtil::SetText(text_Name, button.nameTID);
    if (button_Area) button_Area->onClick = button.onClick;
    int contentsID = ContentsOf(button.contentsType);
    // The lock leaves the touches to the button, which tells why it is closed.
    if (contentsLockUI) contentsLockUI->Initialize(contentsID, false);
    if (ui_NotiIcon) ShowNews(button, !ContentsLock::IsLock(contentsID));
}

void QuickMenuButtonUI::ShowNews(const MainMenuQuickMenuUI::QuickButton& button, bool isOpen) {
    if (button.contentsType == ContentsType::Exchange) {
        ui_NotiIcon->type = GameNotiIconUI::Type::Custom;
        return ui_NotiIcon->Show(isOpen && DataCenter::Inst::itemExchangeMgr->ExistsExchangeable());
    }
    ui_NotiIcon->ClearType();
    if (isOpen)
        for (auto type : button.notificationType) ui_NotiIcon->AddType(type);
    ui_NotiIcon->Refresh();
}

void QuickMenuButtonUI::PointerDown() {
    if (group_ScaleTarget) group_ScaleTarget->SetScale(Vec3(touchScaleRate));
}

void QuickMenuButtonUI::PointerUp() {
    if (group_ScaleTarget) group_ScaleTarget->SetScale(Vec3(1));
    AppSound::PlayUISound(UIEffectSound::Select);
}
