#include "cardviews/lineup/formation/FormationViewUI.h"

#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "cardviews/lineup/formation/FormationListUI.h"
#include "cardviews/lineup/manage/LineupManageTopUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(FormationViewUI)

void FormationViewUI::Init() {
    uiTop->onTabChange = Bind(this, &FormationViewUI::OnMainTabChange);
    uiFormationList->onPlayerPreview = Bind(this, &FormationViewUI::OnPlayerPreview);
}

void FormationViewUI::Apply(const Shared<SetInfo>& info) {
    if (!info) return;
    mSetInfo = info;
    ShowList();
    go_Effect->SetActive(info->isMyPlayer);
}

void FormationViewUI::ShowList() {
    uiTop->Apply(mSetInfo->teamRoster, mSetInfo->mainTab, LineupUI::Top::OVR);
    if (mSetInfo->teamRoster) uiFormationList->Apply(*mSetInfo->teamRoster, mSetInfo->isPitcherTab());
}

void FormationViewUI::OnMainTabChange(LineupUI::MainTab tab) {
    mSetInfo->mainTab = tab;
    uiFormationList->ChangeTab(mSetInfo->isPitcherTab());
}

void FormationViewUI::OnPlayerPreview(Shared<PlayerBase> card) {
    PlayerDetailBoxUI::Open({.isMyPlayer = mSetInfo->isMyPlayer,
                             .isUseTab = mSetInfo->isDetailBoxTab,
                             .pBase = card,
                             .onClose = Bind(this, &FormationViewUI::ShowList)});
}

void FormationViewUI::OnPressEffect() {
    AppSound::PlayUISound(UIEffectSound::Select);
    uiFormationList->ActiveEffect(true);
}

void FormationViewUI::OnReleaseEffect() {
    AppSound::PlayUISound(UIEffectSound::UnSelect);
    uiFormationList->ActiveEffect(false);
}
