/*
 * Shows one match as two seats and passes a tap on to onSelect. Apply may be called again with
 * another match or with null, and it keeps the match so that the tooltip can read it from the box
 * later.
 */
#include "modes/championship/bracket/ChampionshipScheduleMatchUI.h"

#include "cards/utility/TextUtility.h"
#include "modes/championship/bracket/ChampionshipScheduleUserUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "texts/ChampionshipBracket.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipScheduleMatchUI)

using Championship::ScheduleMatch;

void ChampionshipScheduleMatchUI::Apply(const Championship::ChampionshipData& data,
                                        const Shared<Championship::RoundMatch>& match) {
    roundMatch = match;
    // The box is used again for other matches, so an old mark has to go; the tooltip sets it again
    // on its refresh.
    SetSelect(false);
    if (!match) {
        UIUtil::SetButtonEnabled(button_Object, false);
        for (auto& seat : ui_Users) seat->ApplyEmpty(ScheduleMatch::EmptyType::None, 0);
        return;
    }
    const ScheduleMatch shown(data, *match);
    // A match with nobody in it has nothing to tell, so it can't be tapped.
    UIUtil::SetButtonEnabled(button_Object, shown.hasUser());
    // A forfeited match is decided without a score to show: both seats get the placeholder, while
    // the colours still tell who won.
    const bool hasScore = shown.isDecided() && !shown.isForfeited();
    for (auto side : {ScheduleMatch::Top, ScheduleMatch::Bottom}) {
        const auto& seat = shown.seats[side];
        if (!seat.user) {
            ui_Users[side]->ApplyEmpty(shown.emptyType, seat.groupNo);
            continue;
        }
        ui_Users[side]->ApplyUser(*seat.user,
                                  hasScore ? ToText(seat.score) : Manage::Utility::GetString(Texts::noScoreYet));
        ui_Users[side]->ApplyColor(shown.isDecided(), seat.isWinner);
    }
}

void ChampionshipScheduleMatchUI::SetSelect(bool value) { go_Select->SetActive(value); }

void ChampionshipScheduleMatchUI::OnClickItem() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onSelect(this);
}
