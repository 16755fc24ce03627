#include "ui/boxes/SystemMessageBoxUI.h"

#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(SystemMessageBoxUI)
POPUP(SystemMessageBox, 0, Popup::Question, 10001, UIResc("In_Common", "BoxUI", "SystemMessageBoxUI"), true)

Ref<SystemMessageBoxUI> SystemMessageBoxUI::Open(Message message) {
    auto box = MainUI::GetUI<SystemMessageBoxUI>(UI::SystemMessageBox);
    if (!box) return {};
    box->Clear();
    box->Push({.msg = std::move(message.msg),
               .onMessage = [onOk = std::move(message.onOk)](MsgID) { onOk(); },
               .title = std::move(message.title),
               .ok = std::move(message.ok),
               .delayTime = message.delayTime,
               .hasCloseButton = false});
    UIUtil::SetActive(box->btnOK, message.msgType == SystemMsgType::Ok);
    return box;
}

Ref<SystemMessageBoxUI> SystemMessageBoxUI::Open(std::string_view msg, Action<> onOk) {
    return Open({.msg = std::string(msg), .onOk = std::move(onOk)});
}

Ref<SystemMessageBoxUI> SystemMessageBoxUI::Open(int msgNo, Action<> onOk) {
    return Open(AppString::GetString(msgNo), std::move(onOk));
}
