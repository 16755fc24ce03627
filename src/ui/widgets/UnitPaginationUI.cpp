/*
 * Shows one page mark as on or off, in Custom0 while its toggle is on and in Disable otherwise. A
 * club's colour is put into the Custom0 unit before that state is chosen.
 */
#include "ui/widgets/UnitPaginationUI.h"

#include "cards/utility/TeamUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "ui/style/ColorSetter.h"

COMPONENT(UnitPaginationUI)

void UnitPaginationUI::SetSelect(bool value) {
    if (toggle) toggle->SetOn(value);
}

void UnitPaginationUI::SetToggleSelect(bool) {
    if (toggle && colorSetter)
        colorSetter->SetColor(toggle->isOn() ? ColorSetter::State::Custom0 : ColorSetter::State::Disable);
}

void UnitPaginationUI::Apply(uint8_t teamGroupTID, int teamListTID) {
    // With an unknown team group the mark keeps the colours it had.
    if (!colorSetter || !TeamGroupTBL::GetData(teamGroupTID)) return;
    if (auto unit = colorSetter->FindUnit(ColorSetter::State::Custom0))
        unit->SetColor(Manage::Utility::GetTeamColor(teamListTID));
    colorSetter->SetColor(ColorSetter::State::Custom0);
}

void UnitPaginationUI::Apply(int teamTID) {
    if (auto team = TeamListTBL::GetData(teamTID)) Apply(uint8_t(team->teamGroupTID), teamTID);
}
