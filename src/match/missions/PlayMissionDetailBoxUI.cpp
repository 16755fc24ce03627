/*
 * Opens the popup of goals for one mode and has each of its lists fill itself. The style changes
 * nothing but the title.
 */
#include "match/missions/PlayMissionDetailBoxUI.h"

#include "match/missions/PlayMissionDetailListUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/PlayMissions.h"
#include "ui/MainUI.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(PlayMissionDetailBoxUI)
POPUP(PlayMissionDetailBoxUI, 73, Popup::Page, 920, UIResc(1154))

void PlayMissionDetailBoxUI::Open(const SetInfo& setInfo) {
    auto box = MainUI::Open<PlayMissionDetailBoxUI>(UI::PlayMissionDetailBoxUI);
    // Without a box there is nothing to fill, and the call ends quietly.
    if (!box) return;
    box->popupFrameUI->SetTitle(setInfo.uIStyle == SetInfo::UIStyle::Detail ? Texts::goalsInDetail : Texts::gameGoals);
    for (auto& list : box->detailListUIs) list->Apply(setInfo.playType);
}

// Hides the box itself, where ClosePopup goes through Shuts.
void PlayMissionDetailBoxUI::OnBackKey() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
