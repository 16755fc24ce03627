/*
 * Fills a panel with the goals of one match: a headline with two counts, a title for the panel's
 * side, and one slot for each goal. Show ends with the summary in front, and a press swaps in the
 * detail until it is released. Nothing of the goals is kept, so Show has to run again before a
 * change in them is seen.
 */
#include "match/missions/MissionGamePlayInfoUI.h"

#include "match/missions/GameMission.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "texts/PlayMissions.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

RECORD(MissionGamePlayInfoUI::SlotUI)
COMPONENT(MissionGamePlayInfoUI)

void MissionGamePlayInfoUI::Show(const Match::GameMission& goals) {
    using enum Match::InGameMission::eState;
    // A goal in a state other than eDoing and eClear is in neither number.
    auto howMany = [&](auto state) {
        return int(std::ranges::count(goals.missions, state, &Match::InGameMission::state));
    };
    const bool isDefense = type == Type::Defense;
    UIUtil::SetText(text_Count, Texts::goalsOpenAndCleared, howMany(eDoing), howMany(eClear));
    UIUtil::SetText(text_Title, isDefense ? Texts::goalsInTheField : Texts::goalsAtBat);
    ColorSetterUtil::SetColorSetter(image_Title, isDefense ? ColorSetter::State::Custom0 : ColorSetter::State::Custom1);
    for (size_t i = 0; i < uiSlots.size(); ++i) {
        // Slots left over are hidden, and goals beyond the last slot are dropped: with 3 slots, 5
        // goals show as 3.
        UIUtil::SetActive(uiSlots[i].go_This, i < goals.missions.size());
        if (i >= goals.missions.size()) continue;
        const Match::InGameMission& goal = goals.missions[i];
        UIUtil::SetActive(uiSlots[i].image_Clear, goal.state == eClear);
        // A count that overshoots is cut, so 7 of 5 reads as 5 of 5.
        UIUtil::SetText(uiSlots[i].text_Mission, goal.state == eClear ? Texts::reached : Texts::goalProgress,
                        std::min(goal.count, goal.maxCount), goal.maxCount);
    }
    SetDetail(false);
}

void MissionGamePlayInfoUI::SetDetail(bool isOn) {
    UIUtil::SetActive(uiSummery, !isOn);
    UIUtil::SetActive(uiDetail, isOn);
}
