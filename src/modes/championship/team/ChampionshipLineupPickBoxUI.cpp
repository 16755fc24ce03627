/*
 * Opens and closes an empty popup page, which its own button hides with a sound and Close without
 * one.
 */
#include "modes/championship/team/ChampionshipLineupPickBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(ChampionshipLineupPickBoxUI)
POPUP(ChampionshipOfficialLineupSetupBoxUI, 137, Popup::Page, 920, UIResc(2038))

Ref<ChampionshipLineupPickBoxUI> ChampionshipLineupPickBoxUI::Open() {
    // The popup's id differs from the class name; Open and Close must both use the registered one.
    return MainUI::Open<ChampionshipLineupPickBoxUI>(UI::ChampionshipOfficialLineupSetupBoxUI);
}

void ChampionshipLineupPickBoxUI::Close() { MainUI::InactiveUI(UI::ChampionshipOfficialLineupSetupBoxUI); }

void ChampionshipLineupPickBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
