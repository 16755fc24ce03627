#include "match/missions/PlayMissionDetailBoxUI.h"

#include "match/missions/PlayMissionDetailListUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/PlayMissions.h"
#include "ui/MainUI.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(PlayMissionDetailBoxUI)

void PlayMissionDetailBoxUI::Open(const SetInfo& setInfo) {
    constexpr int bundleID = 1154, depth = 920;
    auto box = MainUI::ActiveUI<PlayMissionDetailBoxUI>(UI::PlayMissionDetailBoxUI, UIResc(bundleID), depth);
    if (!box) return;
    box->popupFrameUI->SetTitle(setInfo.uIStyle == SetInfo::UIStyle::Detail ? Texts::goalsInDetail : Texts::gameGoals);
    for (auto& list : box->detailListUIs) list->Apply(setInfo.playType);
}

bool PlayMissionDetailBoxUI::Shuts() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
    return true;
}
