#include "cardviews/lineup/formation/FormationViewBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(FormationViewBoxUI)
POPUP(FormationBoxUI, 81, Popup::Page, 920, UIResc(1008))

Ref<FormationViewBoxUI> FormationViewBoxUI::Open(const Shared<FormationViewUI::SetInfo>& info) {
    if (!info) return {};
    auto box = MainUI::Open<FormationViewBoxUI>(UI::FormationBoxUI);
    if (!box) return {};
    box->mSetInfo = info;
    box->frameUI->SetTeamLogoByTeamTID(info->teamTID);
    box->Active<FormationViewUI>(0, UIResc("Lineup", "FormationViewUI"), box->go_Page)->Apply(info);
    return box;
}

void FormationViewBoxUI::Close() {
    if (MainUI::IsActiveUI(UI::FormationBoxUI)) MainUI::GetUI<FormationViewBoxUI>(UI::FormationBoxUI)->Shuts();
}

bool FormationViewBoxUI::Shuts() {
    SetActive(false);
    if (mSetInfo) mSetInfo->onClose(*mSetInfo);
    return true;
}

void FormationViewBoxUI::OnClickClose() {
    Shuts();
    AppSound::PlayUISound(UIEffectSound::Cancel);
}
