#include "ui/notification/BroadcastUI.h"

#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/notification/BroadCastManager.h"
#include "foundation/tables/CommonBroadCastTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/FlowText.h"

COMPONENT(BroadcastUI)
POPUP(BroadcastUI, 148, Popup::Page, 900, UIResc(1027), true)

Ref<BroadcastUI> BroadcastUI::instance() { return MainUI::GetUI<BroadcastUI>(UI::BroadcastUI); }

void BroadcastUI::Active(bool bActive) {
    auto ui = instance();
    if (!ui) return;
    if (!bActive) UIUtil::SetActive(ui->go_uiGroup, false);
    ui->SetActive(bActive);
}

void BroadcastUI::Init() {
    UIBase::Init();
    if (unit_FlowText) {
        unit_FlowText->ClearFlowEndCallBack();
        unit_FlowText->AddFlowEndCallBack(Bind(this, &BroadcastUI::OnFlowComplete));
    }
    End();
}

void BroadcastUI::OnFrame() {
    auto& queue = BroadCastManager::Inst();
    if (!isPlaying && queue.isUpdate()) Action(*queue.Pop());
}

void BroadcastUI::Action(const BroadCastBase& broadcast) {
    std::string text = GetBroadCaseMessage(broadcast);
    if (text.empty()) return;
    UIUtil::SetActive(go_uiGroup, true);
    UIUtil::SetText(text_Desc, text);
    isPlaying = true;
    if (unit_FlowText) unit_FlowText->Play();
}

void BroadcastUI::OnFlowComplete() {
    if (delayTime > 0)
        CallLater(&BroadcastUI::End, delayTime);
    else
        End();
}

void BroadcastUI::End() {
    isPlaying = false;
    UIUtil::SetActive(go_uiGroup, false);
}

// What was half through is over; the next one starts when the ticker is back.
void BroadcastUI::OnHidden() {
    if (unit_FlowText) unit_FlowText->Stop();
    CancelCall(&BroadcastUI::End);
    End();
}

std::string BroadcastUI::GetBroadCaseMessage(const BroadCastBase& broadcast) {
    constexpr int withAmount[] = {2003, 2004, 2101, 2102, 2103}, withCount = 2104;
    auto& [userName, amount, cardTID, count] = broadcast.extraValues;
    bool hasAmount = std::ranges::find(withAmount, broadcast.broadcastType) != std::end(withAmount);
    auto row = CommonBroadCastTBL::GetData(broadcast.broadcastType);
    auto card = PlayerTBL::GetData(cardTID);
    auto kind = card ? PlayerDefineKindTBL::GetData(card->cardKindTID) : Row<PlayerDefineKindData>();
    if (!row || !kind || (!hasAmount && broadcast.broadcastType != withCount)) return {};
    return Format(AppString::GetString(row->stringNo), userName, kind->name, Format("'{0:D2}", card->year % 100),
                  card->name, hasAmount ? amount : count);
}
