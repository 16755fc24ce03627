#include "modes/championship/custom/lobby/ChampionshipCustomRoomSearchBoxUI.h"

#include "modes/championship/custom/lobby/ChampionshipCustomRoomTypeSelectorUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(ChampionshipCustomRoomSearchBoxUI)
POPUP(ChampionshipCustomRoomSearchBoxUI, 132, Popup::Page, 920,
      UIResc("Championship", "Custom/ChampionshipCustomRoomSearchBoxUI"))

void ChampionshipCustomRoomSearchBoxUI::Open(Action<Net::R_CHAMP_SEARCH> onSearch) {
    auto box = MainUI::Open<ChampionshipCustomRoomSearchBoxUI>(UI::ChampionshipCustomRoomSearchBoxUI);
    if (!box) return;
    box->onSearch = std::move(onSearch);
    box->typeSelectorUI->ApplyAll();
}

void ChampionshipCustomRoomSearchBoxUI::OnClickSearch() {
    using enum ChampionshipCustomRoomTypeSelectorUI::ScrollKind;
    AppSound::PlayUISound(UIEffectSound::Ok);
    onSearch({.playerTypeTID = typeSelectorUI->Chosen(PlayerType),
              .inningTID = typeSelectorUI->Chosen(Inning),
              .entryTID = typeSelectorUI->Chosen(Entry),
              .costTID = typeSelectorUI->Chosen(Cost)});
}
