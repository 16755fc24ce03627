#include "ui/boxes/MessageUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"

COMPONENT(MessageUI)
POPUP(Message, 14, Popup::Page, 1000, UIResc("In_Common", "MessageUI"), true)

void MessageUI::Active(std::string_view message, float activeTime, Action<> onEvent, bool isSkip) {
    auto ui = MainUI::Open<MessageUI>(UI::Message);
    if (!ui) return;
    if (ui->txtMessage) ui->txtMessage->SetText(message);
    ui->onEvent = std::move(onEvent);
    ui->isSkip = isSkip;
    ui->skipTimer.ActiveRealSeconds(0.5f);
    ui->hideTimer.ActiveRealSeconds(activeTime < 0 ? 2 : activeTime);
}

void MessageUI::Break() { MainUI::InactiveUI(UI::Message); }

void MessageUI::OnFrame() {
    if (hideTimer.isExpire()) Inactive();
}

void MessageUI::OnClickClose() {
    if (isSkip && skipTimer.isExpire()) Inactive();
}

void MessageUI::Inactive() {
    SetActive(false);
    onEvent.Take()();
}
