#include "lobby/quickmenu/MainMenuQuickMenuUI.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "facts/lobby/EventBoardManager.h"
#include "facts/lobby/VIP.h"
#include "facts/lobby/VIPTables.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/mail/ItemExchange.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/CommonDefineTBL.h"
#include "lobby/options/OptionBoxUI.h"
#include "lobby/quickmenu/QuickMenuButtonUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "match/tutorial/TutorialOpenPopupUI.h"
#include "platform/sdk/TPSDK.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Profile.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/notification/GameNotiIconUIManager.h"
#include "ui/notification/NotificationBoxUI.h"

COMPONENT(MainMenuQuickMenuUI)
RECORD(MainMenuQuickMenuUI::QuickButton)
RECORD(MainMenuQuickMenuUI::VIPButtons)
RECORD(MainMenuQuickMenuUI::EventButton)

void MainMenuQuickMenuUI::Init() {
    Follow(this, &MainMenuQuickMenuUI::ShowVIP, BusinessEvent::VIP::changed);
    // A dot tells what can be exchanged.
    Follow(this, &MainMenuQuickMenuUI::ShowButtons, ContentsLock::Instance::changed, ItemExchange::Manager::changed,
           ItemManager::changed, UserInfo::moneyChanged);
    quickMenuButtonUIs.assign(quickButtons.size(), {});
    if (CommonDefineTBL::GetData(CommonDefine::EventButton))
        eventButton.Init();
    else
        eventButton.SetActive(false);
}

void MainMenuQuickMenuUI::Refresh() {
    ShowButtons();
    ShowVIP();
}

void MainMenuQuickMenuUI::ShowButtons() {
    for (size_t i = 0; i < quickMenuButtonUIs.size(); ++i) {
        auto& ui = quickMenuButtonUIs[i];
        if (!ui) ui = MakeUIWithPrefab<QuickMenuButtonUI>(group_Buttons, quickMenuButtonUIPrefab);
        if (ui) ui->Apply(quickButtons[i]);
    }
}

void MainMenuQuickMenuUI::VIPButtons::Refresh() {
    constexpr int unknownDays = 99;
    auto& vip = *DataCenter::Inst::vip;
    UIUtil::SetActive(button_View, vip.isVIP());
    UIUtil::SetActive(button_Buy, !vip.isVIP() && UserVIPTBL::buyTID() > 0);
    if (!vip.isVIP()) return;
    auto pass = UserVIPTBL::GetData(vip.vipData->tID);
    UIUtil::SetText(label_Progress, Texts::seasonTicketDay, vip.vipData->currStep,
                    pass ? pass->retentionDay : unknownDays);
}

void MainMenuQuickMenuUI::OnClickPratice() {
    ContentsLock::IsLock(ContentsID::practice) ? AppMove::Enter(ContentsID::practice) : TutorialOpenPopupUI::Open();
}

void MainMenuQuickMenuUI::OnClickOption() { OptionBoxUI::Open(); }
void MainMenuQuickMenuUI::OnClickFriend() { AppMove::Enter(ContentsID::friends); }
void MainMenuQuickMenuUI::OnClickMail() { AppMove::Enter(ContentsID::mail); }
void MainMenuQuickMenuUI::OnClickInventory() { AppMove::Enter(ContentsID::inventory); }
void MainMenuQuickMenuUI::OnClickExchange() { AppMove::Enter(ContentsID::exchange); }
void MainMenuQuickMenuUI::OnClickVIP() { AppMove::Action(ContentsID::seasonTicket); }

void MainMenuQuickMenuUI::OnClickAlarm() {
    DataCenter::Inst::notificationMgr->ForceExpire(Notification::Type::C_Alarm);
    GameNotiIconUIManager::Refresh();
    NotificationBoxUI::Open();
}

void MainMenuQuickMenuUI::OnClickMission() {
    if (ContentsLock::IsLock(ContentsID::missions)) {
        MessageBoxUI::Open(MsgType::Ok, Texts::missionsOpenLater);
        return;
    }
    AppMove::Action(ContentsID::regularMissions);
    HomeMenuBoxUI::Close();
}

void MainMenuQuickMenuUI::OnClickDashBoard() { Net::GProtocol::VisitProfile(UserInfo::Inst().accountID()); }

void MainMenuQuickMenuUI::EventButton::Init() {
    SetActive(true);
    UIUtil::SetButtonAction(button_Event, {OnClickEventBoard, [] { AppSound::PlayUISound(UIEffectSound::Ok); }});
    DataCenter::Inst::eventBoardMgr->Reset();
}

void MainMenuQuickMenuUI::EventButton::SetActive(bool isActive) { UIUtil::SetActive(obj_Root, isActive); }

void MainMenuQuickMenuUI::EventButton::OnClickEventBoard() {
    auto& board = *DataCenter::Inst::eventBoardMgr;
    if (board.isOpen) return;
    board.Open();
    TPSDK::ShowBanner("eventmanual");
}
