#include "club/coach/screens/HeadCoachStatCompareUI.h"

#include "cards/club/Bonus.h"
#include "cardviews/teamdeck/BuffStatItemUI.h"
#include "club/coach/screens/CoachCard.h"
#include "club/coach/screens/HeadCoachTargetsUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"

COMPONENT(HeadCoachStatCompareUI)
RECORD(HeadCoachStatCompareUI::Column)

void HeadCoachStatCompareUI::Apply(Row<MyClubHeadCoachKindData> current, Row<MyClubHeadCoachKindData> other) {
    columns[0].coach = current;
    columns[1].coach = other;
    for (auto& column : columns)
        if (column.coach) column.card->SetCoach(column.coach->TID);
    Reset();
}

void HeadCoachStatCompareUI::Reset() {
    toggle_Pitcher->SetOn(true);
    toggle_Preffer->SetOn(true);
    Refresh();
}

void HeadCoachStatCompareUI::Refresh() {
    for (auto& column : columns) SetStat(column);
}

// What he teaches counts for nothing where he reaches nobody.
void HeadCoachStatCompareUI::SetStat(Column& column) {
    bool isPitcher = toggle_Pitcher->isOn();
    std::vector<Row<MyClubLineupDefineData>> targets;
    StatUnit bonus;
    if (auto coach = column.coach)
        if (auto effect = MyClubHeadCoachEffectTBL::GetData(
                coach->TID, toggle_Preffer->isOn() ? coach->preferID : coach->dispreferID)) {
            targets = MyClubLineupDefineTBL::GetDatas(effect->targets, isPitcher);
            auto stat = MyClubHeadCoachStatTBL::GetData(effect->addStatID);
            if (stat && !targets.empty()) bonus = MyClub::ToStatUnit(stat->addStat);
        }
    column.targetListUI->Apply(targets);
    column.buffStatItemUI->Apply(bonus, isPitcher ? pitcherStats : batterStats);
}
