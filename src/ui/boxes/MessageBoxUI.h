#pragma once
#include <vector>

#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxData.h"

class Button;
class PopupFrameUI;
class Text;
class UnitItemUI;
class UnitPlayerUI;

// Asks the player something, or just tells. The newest message lies on top; once it is answered the one before it is
// there again.
class MessageBoxUI : public UIBase {
public:
    static Ref<MessageBoxUI> Open(MessageBoxData data);
    static Ref<MessageBoxUI> Open(MsgType msgType, std::string_view msg, Action<MsgID> onMessage = {});
    static Ref<MessageBoxUI> Open(MsgType msgType, int msgNo, Action<MsgID> onMessage = {});
    // Asks before something is done: it is done when the player agrees.
    static Ref<MessageBoxUI> Ask(std::string question, Action<> then, std::string title = {});
    static Ref<MessageBoxUI> Ask(int questionID, Action<> then, int titleID = 0);
    // Answers as the back key does; forced, the message goes without an answer.
    static void Close(bool isForce = false) { CloseBox(UI::MessageBox, isForce); }

    void Init() override;
    void Clear() override { datas.clear(); }
    void OnBackKey() override { Break(); }

protected:
    static void CloseBox(const Popup& box, bool isForce);
    void Push(MessageBoxData data);
    void Withdraw();  // the message on top, unanswered
    void Break();     // answers it as the back key does
    void OnMessage(MsgID selMsgID);

    Ref<PopupFrameUI> frameUI;
    Ref<Button> btnOK, btnCancel, btnAction;

private:
    void OnOk();
    void OnCancel();
    void OnAction();
    void Apply();
    void ApplyPlayer(const MessageBoxData& data);
    void ApplyItems(const ItemUnits& itemUnits);
    void ApplyButtons(const MessageBoxData& data);
    void Show() { SetActive(true); }
    void RefreshText();

    Ref<Text> txtMessage, txtPlayerTitle, txtPlayerDesc;
    Ref<UnitPlayerUI> uiPlayer;
    Ref<SceneObject> go_Icons;
    std::vector<Ref<UnitItemUI>> uiIcons;  // further items aren't shown
    std::vector<MessageBoxData> datas;     // the one on the screen is the last

    FIELDS(UIBase, frameUI, btnOK, btnCancel, btnAction, txtMessage, txtPlayerTitle, txtPlayerDesc, uiPlayer, go_Icons)
    METHODS(OnOk, OnCancel, OnAction, Break)
};
