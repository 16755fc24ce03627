#include "modes/championship/custom/lobby/ChampionshipCustomRoomSearchBoxUI.h"

#include "modes/championship/custom/lobby/ChampionshipCustomRoomTypeSelectorUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(ChampionshipCustomRoomSearchBoxUI)

void ChampionshipCustomRoomSearchBoxUI::Open(Action<const Championship::RoomSearchInfo&> onSearch) {
    constexpr int depth = 920;
    auto box = MainUI::ActiveUI<ChampionshipCustomRoomSearchBoxUI>(
        UI::ChampionshipCustomRoomSearchBoxUI, UIResc("Championship", "Custom/ChampionshipCustomRoomSearchBoxUI"),
        depth);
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

bool ChampionshipCustomRoomSearchBoxUI::Shuts() {
    OnClickClose();
    return true;
}
