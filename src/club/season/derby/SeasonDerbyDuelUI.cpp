#include "club/season/derby/SeasonDerbyDuelUI.h"

#include <array>

#include "facts/season/events/HRDerbyRounds.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonDerby.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SeasonDerbySideUI)
COMPONENT(SeasonDerbyDuelUI)

void SeasonDerbySideUI::Apply(const Match::HRDerbyPlayerEx* side) {
    go_Entrant->SetActive(side);
    go_Waiting->SetActive(!side);
    go_Own->SetActive(side && side->isUserCtrl());
    ShowOutcome(Outcome::None);
    if (!side) return;
    unit_Player->Apply(side->player->player);
    unit_Team->Apply(side->player->teamID);
    UIUtil::SetText(text_Season, Texts::derbySeasonHomeRuns, side->player->seasonCount);
    UIUtil::SetText(text_Count, "");
}

void SeasonDerbySideUI::ShowCount(int homeruns) { UIUtil::SetText(text_Count, "{0}", homeruns); }

void SeasonDerbySideUI::ShowOutcome(Outcome outcome) {
    go_Won->SetActive(outcome == Outcome::Won);
    go_Out->SetActive(outcome == Outcome::Lost);
}

// In later rounds whoever comes from the upper duel stays above.
static auto FromTheTop(const Match::HRDerbyRound& duel) {
    const bool isHomeAbove = duel.noRound > 1 && duel.homeIndex < duel.awayIndex;
    const auto *away = duel.awayPlayer ? &*duel.awayPlayer : nullptr,
               *home = duel.homePlayer ? &*duel.homePlayer : nullptr;
    return isHomeAbove ? std::array{home, away} : std::array{away, home};
}

void SeasonDerbyDuelUI::Apply(const Match::HRDerbyRound& duel, bool isTold) {
    const auto [upper, lower] = FromTheTop(duel);
    ui_Upper->Apply(upper);
    ui_Lower->Apply(lower);
    if (isTold) Tell(duel, 1);
}

void SeasonDerbyDuelUI::Tell(const Match::HRDerbyRound& duel, float share) {
    using Outcome = SeasonDerbySideUI::Outcome;
    const auto [upper, lower] = FromTheTop(duel);
    for (auto [ui, side] : {std::pair(&ui_Upper, upper), {&ui_Lower, lower}}) {
        (*ui)->ShowCount(int(float(side->totalCount) * share));
        (*ui)->ShowOutcome(share < 1 ? Outcome::None : side->result > 0 ? Outcome::Won : Outcome::Lost);
    }
}
