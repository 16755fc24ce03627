#pragma once
#include "ui/boxes/MessageBoxUI.h"

ENUM(SystemMsgType, Ok, Error)  // Error has no button: only Close takes it away

// A message above everything else, after which the game can't go on as before: a lost connection, a crash, an update.
// A new one replaces the one before it.
class SystemMessageBoxUI : public MessageBoxUI {
public:
    struct Message {
        std::string msg;
        Action<> onOk;
        std::string title, ok;
        SystemMsgType msgType = SystemMsgType::Ok;
        float delayTime = 0;
    };
    static Ref<SystemMessageBoxUI> Open(Message message);
    static Ref<SystemMessageBoxUI> Open(std::string_view msg, Action<> onOk = {});
    static Ref<SystemMessageBoxUI> Open(int msgNo, Action<> onOk = {});
    // As if OK was pressed; forced: without an answer.
    static void Close(bool forced = false) { CloseBox(UI::SystemMessageBox, forced); }

    bool Shuts() override { return false; }

    FIELDS(MessageBoxUI)
};
