#include "modes/championship/custom/room/ChampionshipCustomHelpBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipCustomHelpBoxUI)
POPUP(ChampionshipCustomHelpBoxUI, 130, Popup::Page, 920, UIResc("Championship", "Custom/ChampionshipCustomHelpBoxUI"))

using Manage::Utility::GetString;
using Manage::Utility::GetStringMinuteToHour;

void ChampionshipCustomHelpBoxUI::Open() {
    auto box = MainUI::Open<ChampionshipCustomHelpBoxUI>(UI::ChampionshipCustomHelpBoxUI);
    if (box) box->Apply();
}

void ChampionshipCustomHelpBoxUI::Apply() {
    ApplyBaseRuleDesc();
    ApplyGauge();
    toggle_Toggles[0]->SetOn(true);
    OnTabChange(true);
}

void ChampionshipCustomHelpBoxUI::ApplyBaseRuleDesc() {
    const Championship::RoomInfo& room = *ChampionshipManager::Inst().roomInfo;
    if (!room.inningData || !room.entryData || !room.costData || !room.rosterData) return;
    const int recruitMinutes = ChampionshipDefineTBL::GetData(ChampionshipDefineData::ChampionshipRecruitTime);
    UIUtil::SetText(text_BaseRuleDesc, Texts::rulesOfCustomCup, room.roomName, GetString(Texts::actionPlay),
                    GetString(room.inningData->inningStringID), room.entryData->entryMin, room.entryData->entryMax,
                    Manage::Utility::GetMoneyValue(room.joinFeeType, room.joinFee),
                    GetStringMinuteToHour(recruitMinutes), GetStringMinuteToHour(room.inningData->intervalTime),
                    GetString(room.rosterData->nameStringID),
                    GetString(room.joinFee > 0 ? Texts::winnersShareThePot : Texts::playForTheHonour));
}

// The room counts what is left of a round; players read what has passed.
void ChampionshipCustomHelpBoxUI::ApplyGauge() {
    constexpr int secondsOfMinute = 60;
    const Championship::RoomInfo& room = *ChampionshipManager::Inst().roomInfo;
    const int all = room.roundTime / secondsOfMinute, alone = all - room.playSingleTerm / secondsOfMinute,
              shut = all - room.playBlockTerm / secondsOfMinute;
    UIUtil::SetText(text_RoundInterval, Texts::roundLasts, GetStringMinuteToHour(all));
    UIUtil::SetText(text_MarkingStart, Texts::minutesOfRound, 0);
    UIUtil::SetText(text_MarkingSinglePlayTime, GetStringMinuteToHour(alone));
    UIUtil::SetText(text_MarkingShutdownTime, GetStringMinuteToHour(shut));
    UIUtil::SetText(text_MarkingEnd, GetStringMinuteToHour(all));
    UIUtil::SetActive(group_PossibleSinglePlayGraph, alone != shut);
}

void ChampionshipCustomHelpBoxUI::OnTabChange(bool isOn) {
    if (!isOn) return;
    for (size_t i = 0; i < group_Pages.size(); ++i) UIUtil::SetActive(group_Pages[i], toggle_Toggles[i]->isOn());
}
