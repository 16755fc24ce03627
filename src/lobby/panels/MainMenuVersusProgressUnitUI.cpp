#include "lobby/panels/MainMenuVersusProgressUnitUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"

COMPONENT(MainMenuVersusProgressUnitUI)

void MainMenuVersusProgressUnitUI::Set(State state, int number, bool isEndDay, Type type, SubType subType) {
    UIUtil::SetActive(image_Complete, state == State::Complete);
    UIUtil::SetActive(image_Next, state == State::Next);
    UIUtil::SetActive(image_Empty, state == State::Empty);
    if (type == Type::None) return;
    if (int text = TextOf(state, isEndDay, type, subType))
        UIUtil::SetText(text_State, text, number);
    else
        UIUtil::SetText(text_State, std::to_string(number));
}

// 0 is the number alone.
int MainMenuVersusProgressUnitUI::TextOf(State state, bool isEndDay, Type type, SubType subType) {
    if (type == Type::Batch) return state == State::Complete ? Texts::placedAs : Texts::placementPlayed;
    if (type == Type::Season) return isEndDay ? Texts::lastDayOfLadder : 0;
    return isEndDay || subType == SubType::WildCard ? Texts::numberOfRound : 0;
}

void MainMenuVersusProgressUnitUI::SetRow(const Row& row, const std::vector<State>& states, Type type,
                                          SubType subType) {
    for (size_t i = 0; i < row.size(); ++i)
        if (row[i])
            row[i]->Set(i < states.size() ? states[i] : State::Empty, int(i) + 1, i + 1 == row.size(), type, subType);
}
