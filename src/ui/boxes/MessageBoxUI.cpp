#include "ui/boxes/MessageBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AppStringTBL.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(MessageBoxUI)
POPUP(MessageBox, 15, Popup::Question, 1000, UIResc("In_Common", "BoxUI", "MessageBoxUI"), true)

namespace {
std::string TextOr(const std::string& text, int usualID) { return text.empty() ? AppString::GetString(usualID) : text; }
}  // namespace

Ref<MessageBoxUI> MessageBoxUI::Open(MessageBoxData data) {
    auto box = MainUI::GetUI<MessageBoxUI>(UI::MessageBox);
    if (box) box->Push(std::move(data));
    return box;
}

Ref<MessageBoxUI> MessageBoxUI::Open(MsgType msgType, std::string_view msg, Action<MsgID> onMessage) {
    return Open({.msgType = msgType, .msg = std::string(msg), .onMessage = std::move(onMessage)});
}

Ref<MessageBoxUI> MessageBoxUI::Open(MsgType msgType, int msgNo, Action<MsgID> onMessage) {
    return Open(msgType, AppString::GetString(msgNo), std::move(onMessage));
}

Ref<MessageBoxUI> MessageBoxUI::Ask(std::string question, Action<> then, std::string title) {
    return Open(MessageBoxData::Ask(std::move(question), std::move(then), std::move(title)));
}

Ref<MessageBoxUI> MessageBoxUI::Ask(int questionID, Action<> then, int titleID) {
    return Ask(AppString::GetString(questionID), std::move(then), titleID ? AppString::GetString(titleID) : "");
}

void MessageBoxUI::CloseBox(const Popup& popup, bool isForce) {
    auto box = MainUI::GetUI<MessageBoxUI>(popup);
    if (!box) return;
    if (isForce)
        box->Withdraw();
    else
        box->Break();
}

void MessageBoxUI::Init() {
    if (frameUI) frameUI->Init();
    if (go_Icons) uiIcons = go_Icons->GetAllBelow<UnitItemUI>();
}

void MessageBoxUI::Push(MessageBoxData data) {
    datas.push_back(std::move(data));
    Apply();
}

void MessageBoxUI::Withdraw() {
    if (!datas.empty()) datas.pop_back();
    Apply();
}

void MessageBoxUI::Break() {
    if (!datas.empty()) OnMessage(datas.back().msgType == MsgType::Ok ? MsgID::Ok : MsgID::Cancel);
}

void MessageBoxUI::OnOk() {
    OnMessage(MsgID::Ok);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void MessageBoxUI::OnCancel() {
    OnMessage(MsgID::Cancel);
    AppSound::PlayUISound(UIEffectSound::Cancel);
}

void MessageBoxUI::OnAction() {
    OnMessage(MsgID::Action);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void MessageBoxUI::OnMessage(MsgID selMsgID) {
    if (datas.empty()) return;
    auto onMessage = datas.back().onMessage;
    Withdraw();
    onMessage(selMsgID);
}

void MessageBoxUI::Apply() {
    CancelCalls();
    if (datas.empty()) return SetActive(false);
    const MessageBoxData& data = datas.back();
    UIUtil::SetText(txtMessage, data.msg);
    ApplyPlayer(data);
    ApplyItems(data.itemUnits);
    ApplyButtons(data);
    if (frameUI) {
        frameUI->SetTitle(TextOr(data.title, Texts::notice));
        frameUI->SetCloseButton(data.hasCloseButton);
    }
    if (data.delayTime > 0)
        CallLater(&MessageBoxUI::Show, data.delayTime);
    else
        Show();
    if (data.onRemainString) RefreshText();
}

void MessageBoxUI::ApplyPlayer(const MessageBoxData& data) {
    UIUtil::SetActive(uiPlayer, bool(data.player));
    if (!uiPlayer || !data.player) return;
    uiPlayer->Apply(data.player);
    UIUtil::SetText(txtPlayerTitle, data.playerTitle);
    UIUtil::SetText(txtPlayerDesc, data.playerDesc);
}

void MessageBoxUI::ApplyItems(const ItemUnits& itemUnits) {
    UIUtil::SetActive(go_Icons, !itemUnits.empty());
    for (size_t i = 0; i < uiIcons.size(); ++i) {
        uiIcons[i]->SetActive(i < itemUnits.size());
        if (i < itemUnits.size()) uiIcons[i]->Apply(itemUnits[i], UnitItemUI::NameType::xCOUNT);
    }
}

void MessageBoxUI::ApplyButtons(const MessageBoxData& data) {
    UIUtil::SetActive(btnOK, data.msgType != MsgType::Cancel);
    UIUtil::SetActive(btnCancel, data.msgType == MsgType::Cancel || data.msgType == MsgType::OkCancel);
    UIUtil::SetActive(btnAction, data.msgType == MsgType::OkAction);
    UIUtil::SetButtonName(btnOK, TextOr(data.ok, Texts::ok));
    UIUtil::SetButtonName(btnCancel, TextOr(data.cancel, Texts::cancel));
    UIUtil::SetButtonName(btnAction, TextOr(data.action, Texts::accept));
}

void MessageBoxUI::RefreshText() {
    auto source = datas.back().onRemainString;  // it may open another box
    auto text = source();
    if (!text) return;
    UIUtil::SetText(txtMessage, *text);
    CallLater(&MessageBoxUI::RefreshText, 0.5f);
}
