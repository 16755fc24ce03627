#include "club/team/SecondLineupWidgets.h"

#include "cardviews/card/PlayerCard.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"

COMPONENT(SecondLineupTopUI)
COMPONENT(SecondLineupCardPageUI)

void SecondLineupTopUI::OnBatters(bool on) {
    if (on) onTabChange(LineupUI::MainTab::Batter);
}

void SecondLineupTopUI::OnPitchers(bool on) {
    if (on) onTabChange(LineupUI::MainTab::Pitcher);
}

int SecondLineupCardPageUI::Apply(const PlayerList& cards, int start) {
    size_t next = size_t(start);
    for (auto& cardUI : cardUIs) {
        cardUI->SetActive(next < cards.size());
        if (next < cards.size()) cardUI->SetPlayer(cards[next]);
        cardUI->onClickCard.Set(onPlayerSelect);
        ++next;
    }
    return int(next);
}
