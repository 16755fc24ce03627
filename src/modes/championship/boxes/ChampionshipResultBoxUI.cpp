#include "modes/championship/boxes/ChampionshipResultBoxUI.h"

#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(ChampionshipResultBoxUI)

void ChampionshipResultBoxUI::Open(Action<> onOK) {
    constexpr int screen = 2028, depth = 920;
    auto box = MainUI::ActiveUI<ChampionshipResultBoxUI>(UI::ChampionshipResultBoxUI, UIResc(screen), depth);
    if (box) box->onOK = std::move(onOK);
}

void ChampionshipResultBoxUI::OnOK() {
    OnClose();
    onOK();
}

bool ChampionshipResultBoxUI::Shuts() {
    OnClose();
    return true;
}
