/*
 * Puts the two texts handed to Open into the box's labels, and plays a sound as OnClose hides it
 * again.
 */
#include "modes/championship/official/ChampionshipPreliminaryGuideBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipPreliminaryGuideBoxUI)
POPUP(ChampionshipPreliminaryGuideBoxUI, 65, Popup::Page, 950,
      UIResc("Championship", "Official/ChampionshipPreliminaryGuideBoxUI"))

void ChampionshipPreliminaryGuideBoxUI::Open(const std::string& mainText, const std::string& subText) {
    auto box = MainUI::Open<ChampionshipPreliminaryGuideBoxUI>(UI::ChampionshipPreliminaryGuideBoxUI);
    // Both texts are dropped when no box comes back, and the caller is not told.
    if (!box) return;
    UIUtil::SetText(box->label_Guide, mainText);
    UIUtil::SetText(box->label_SubGuide, subText);
}

void ChampionshipPreliminaryGuideBoxUI::OnClose() {
    AppSound::PlayUISound(UIEffectSound::SceneTouch);
    SetActive(false);
}
