#include "lobby/options/OptionCommentaryUI.h"

#include "foundation/settings/GameSetting.h"
#include "lobby/options/OptionCommentarySubUI.h"
#include "presentation/sound/AppSound.h"
#include "presentation/sound/CommentatorTypeTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(OptionCommentaryUI)

namespace {
constexpr int rowResource = 1016;
}

void OptionCommentaryUI::Apply() {
    if (lstUIs.empty()) SetSubUIs();
    SetActiveSub(false);
    Refresh();
}

void OptionCommentaryUI::SetSubUIs() {
    UIUtil::SetActive(label_Explain, isAction);
    UIUtil::SetActive(sprite_Explain, isAction);
    for (auto& commentator : CommentatorTypeTBL::GetDatas()) {
        auto row = MakeUI<OptionCommentarySubUI>(go_Sub, UIResc(rowResource));
        if (!row) return;
        row->Apply(commentator, isAction);
        row->onClickSelect = Bind(this, &OptionCommentaryUI::OnClickSelect);
        lstUIs.push_back(row);
    }
}

void OptionCommentaryUI::Refresh() {
    int current = GameSetting::GetSetting_Int(setting);
    for (auto& row : lstUIs) row->OnSelect(current);
    auto commentator = CommentatorTypeTBL::GetData(current);
    if (!commentator) return;
    auto atlas = UIUtil::GetAtlas("InGame");
    UIUtil::SetText(label_Caster, commentator->casterStringID);
    UIUtil::SetImage(sprite_Caster, atlas, commentator->casterResc);
    UIUtil::SetText(label_Explain, commentator->commentaryStringID);
    UIUtil::SetImage(sprite_Explain, atlas, commentator->commentaryResc);
}

void OptionCommentaryUI::SetActiveSub(bool isOpen) {
    UIUtil::SetActive(go_Sub, isOpen);
    UIUtil::SetActive(go_Opened, isOpen);
    UIUtil::SetActive(go_Closed, !isOpen);
}

void OptionCommentaryUI::OnClickOpen() {
    AppSound::PlayUISound(UIEffectSound::Select);
    SetActiveSub(!go_Sub->Active());
    if (auto page = object().GetAbove<ScrollRect>(); page && go_Sub->Active()) page->ShowChild(*go_Sub->rect());
}

void OptionCommentaryUI::OnClickSelect(int tID) {
    GameSetting::UpdateSetting(setting, tID);
    Refresh();
}
