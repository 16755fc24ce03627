#include "modes/championship/team/ChampionshipLineupPickBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(ChampionshipLineupPickBoxUI)

Ref<ChampionshipLineupPickBoxUI> ChampionshipLineupPickBoxUI::Open() {
    constexpr int boxTemplate = 2038, depth = 920;
    return MainUI::ActiveUI<ChampionshipLineupPickBoxUI>(UI::ChampionshipOfficialLineupSetupBoxUI, UIResc(boxTemplate),
                                                         depth);
}

void ChampionshipLineupPickBoxUI::Close() { MainUI::InactiveUI(UI::ChampionshipOfficialLineupSetupBoxUI); }

void ChampionshipLineupPickBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
