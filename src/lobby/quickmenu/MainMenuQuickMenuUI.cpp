#include "lobby/quickmenu/MainMenuQuickMenuUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/account/UserInfo.h"
#include "lobby/notification/Notification.h"
#include "lobby/quickmenu/QuickMenuButtonUI.h"
#include "protocol/account/Profile.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "ui/notification/NotificationBoxUI.h"
#include "ui/options/OptionBoxUI.h"

COMPONENT(MainMenuQuickMenuUI)
RECORD(MainMenuQuickMenuUI::QuickButton)

void MainMenuQuickMenuUI::Init() { quickMenuButtonUIs.assign(quickButtons.size(), {}); }

void MainMenuQuickMenuUI::Refresh() {
    for (size_t i = 0; i < quickMenuButtonUIs.size(); ++i) {
        auto& ui = quickMenuButtonUIs[i];
        if (!ui) ui = MakeUIWithPrefab<QuickMenuButtonUI>(group_Buttons, quickMenuButtonUIPrefab);
        if (ui) ui->Apply(quickButtons[i]);
    }
}

void MainMenuQuickMenuUI::OnClickOption() { OptionBoxUI::Open(); }

void MainMenuQuickMenuUI::OnClickAlarm() {
    DataCenter::Inst::notificationMgr->ForceExpire(Notification::Type::C_Alarm);
    NotificationBoxUI::Open();
}

void MainMenuQuickMenuUI::OnClickDashBoard() {
    Net::GProtocol::OnSend_R_ACCOUNT_GAMEINFO(UserInfo::Inst().accountID());
}
