/*
 * Shows a notice for a set number of seconds and scrolls it if it is too wide. Open passes the
 * text to Show, which stores it with the time to hold and calls Action to lay it out and start the
 * clock. OnFrame counts that time down, and DelayedComplete hides the strip. The end of a scroll
 * leads back into Action, which starts the text again without renewing the time.
 */
#include "ui/notification/NoticeUI.h"

#include "foundation/tables/GlobalDefineTBL.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/FlowText.h"

COMPONENT(NoticeUI)
POPUP(NoticeUI, 172, Popup::Page, 10001, UIResc(1038), true)

Ref<NoticeUI> NoticeUI::instance() { return MainUI::GetUI<NoticeUI>(UI::NoticeUI); }

void NoticeUI::Open(const std::string& notice) {
    if (auto ui = instance()) ui->Show(notice);
}

void NoticeUI::Active(bool isOn) {
    auto ui = instance();
    if (!ui) return;
    // Ends the notice before the strip goes, so switching it on again shows nothing until the next
    // Show.
    if (!isOn) ui->DelayedComplete();
    ui->SetActive(isOn);
}

void NoticeUI::Init() {
    UIBase::Init();
    if (unit_FlowText) {
        // Cleared first, so a repeated Init doesn't leave OnFlowEnd registered twice.
        unit_FlowText->ClearFlowEndCallBack();
        unit_FlowText->AddFlowEndCallBack(Bind(this, &NoticeUI::OnFlowEnd));
    }
    DelayedComplete();
}

void NoticeUI::Show(const std::string& notice) {
    noticeMessage = notice;
    holdingSec = float(GlobalDefineTBL::GetData(GlobalDefine::NoticeTimeSetting));
    if (unit_FlowText) unit_FlowText->duration = holdingSec;
    Action();
}

void NoticeUI::Action() {
    if (noticeMessage.empty()) return;
    UIUtil::SetActive(uiGroup, true);
    UIUtil::SetText(text_Desc, noticeMessage);
    SetPosition();
    isPlaying = true;
}

// What fits stands in the middle; the rest runs from the left edge.
void NoticeUI::SetPosition() {
    if (!text_Desc || !unit_FlowText || !unit_FlowText->maskArea) return;
    auto& label = text_Desc->rect();
    // With a mask 600 wide, a text of 900 is anchored at x 0 and flows, while one of 400 is
    // anchored at 0.5 and stands still.
    bFlow = label.Preferred(0) > unit_FlowText->maskArea->MeasuredSize().x;
    Vec2 anchor(bFlow ? 0 : 0.5f, 0.5f);
    label.SetAnchors(anchor, anchor);
    label.SetPivot(anchor);
    label.SetPosition({0, 0});
    unit_FlowText->Stop();
    if (bFlow) unit_FlowText->Play(true);
}

void NoticeUI::OnFrame() {
    if (isPlaying && (holdingSec -= Clock::UnscaledDelta()) < 0) DelayedComplete();
}

void NoticeUI::DelayedComplete() {
    isPlaying = false;
    if (unit_FlowText) unit_FlowText->Stop();
    UIUtil::SetActive(uiGroup, false);
}
