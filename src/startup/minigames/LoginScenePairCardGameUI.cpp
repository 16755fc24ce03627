/*
 * Runs a game of finding pairs as a small state machine. ChangeState is the one place that
 * switches state: it sets timer, clock and board and then redraws everything. Next knows which
 * state follows; clicks call it in Touch and Set, the timer in Start and Clear. Play ends through
 * OnClickCard when the last pair is found, or through OnFrame when time runs out.
 */
#include "startup/minigames/LoginScenePairCardGameUI.h"

#include <numeric>

#include "runtime/base/Random.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Groups.h"
#include "runtime/ui/Text.h"
#include "startup/minigames/LoginScenePairCardUI.h"
#include "startup/minigames/MiniGameTables.h"
#include "texts/AppStringTBL.h"
#include "ui/UIUtil.h"

COMPONENT(LoginScenePairCardGameUI)

using Side = LoginScenePairCardUI::State;

void LoginScenePairCardGameUI::Init() {
    ClearBoard();
    ChangeState(State::Touch);
}

void LoginScenePairCardGameUI::OnFrame() {
    if (currState == State::Play) {
        streakTime -= Clock::Delta();
        streakTime > 0 ? ShowClock() : ChangeState(State::End);
    } else if (statetimer.Active()) {
        statetimer.AddDeltaTime();
        if (statetimer.time >= stateTime) Next();
    }
}

void LoginScenePairCardGameUI::Next() {
    switch (currState) {
        case State::Touch:
        case State::Clear: return ChangeState(State::Set);
        case State::Set: return ChangeState(State::Start);
        case State::Start: return ChangeState(State::Play);
        default: return;
    }
}

void LoginScenePairCardGameUI::ChangeState(State next) {
    currState = next;
    // Only Start and Clear pass by themselves, after stateTime. Touch, Set and End wait for a
    // click, and Play has its own clock.
    statetimer.SetActive(next == State::Start || next == State::Clear);
    // Clear isn't among these, so a board that is finished with 45 seconds left starts the next
    // one at 45. After End a retry has the full time again.
    if (next == State::Touch || next == State::End) streakTime = gameTime;
    if (next == State::Set) Deal();
    if (next == State::Start || next == State::Play) TurnAll(next == State::Start);
    ShowState();
    ShowClock();
}

void LoginScenePairCardGameUI::ShowState() {
    UIUtil::SetActive(goTouch, currState == State::Touch);
    UIUtil::SetActive(goGame, currState != State::Touch);
    UIUtil::SetActive(goPlaying, currState != State::Touch && currState != State::End);
    UIUtil::SetActive(goShow, currState == State::Set);
    UIUtil::SetActive(goClear, currState == State::Clear);
    UIUtil::SetActive(goEnd, currState == State::End);
}

void LoginScenePairCardGameUI::ShowClock() {
    UIUtil::SetSlider(slider_Remain, streakTime / gameTime);
    int seconds = int(streakTime);
    // OnFrame comes here each frame of play, but the text changes only with the whole second:
    // 119.9 and 119.1 both show 119.
    if (shownSeconds != seconds) {
        shownSeconds = seconds;
        UIUtil::SetText(label_Remain, Texts::secondsOfPairs, seconds);
    }
}

void LoginScenePairCardGameUI::ClearBoard() {
    for (auto& card : std::exchange(uiCards, {})) DestroyObject(card);
    selected = {};
    clearCount = 0;
}

void LoginScenePairCardGameUI::Deal() {
    ClearBoard();
    auto tbldata = MiniGamePairCardTBL::GetData();
    if (!tbldata) return;
    // Two cards for each pair that has both an entry in the row and a front: 6 entries and 8
    // fronts give the numbers 0 to 11.
    std::vector<int> numbers(2 * std::min(tbldata->resc.size(), fronts.size()));
    std::iota(numbers.begin(), numbers.end(), 0);
    Random::Stream("login").Shuffle(numbers);
    goRoot->columns = tbldata->col;
    goRoot->Changed();
    for (int number : numbers) {
        auto card = MakeUIWithPrefab<LoginScenePairCardUI>(&goRoot->object(), src);
        // The number makes the pair, not the place on the board: 4 and 5 both get fronts[2],
        // wherever the shuffle put them.
        card->Apply(number, fronts[size_t(number / 2)]);
        card->onClickCard = Bind(this, &LoginScenePairCardGameUI::OnClickCard);
        uiCards.push_back(card);
    }
}

void LoginScenePairCardGameUI::TurnAll(bool up) {
    for (auto& card : uiCards) card->SetState(up ? Side::Show : Side::Hide);
}

void LoginScenePairCardGameUI::OnClickCard(LoginScenePairCardUI& card) {
    if (currState != State::Play) return;
    // Taking the selection out here means that a second card always ends the attempt, right or
    // wrong. The first can't be matched with itself, because an open card doesn't report clicks.
    auto first = std::exchange(selected, {});
    if (!first) {
        card.SetState(Side::Open);
        selected = &card;
    } else if (first->data().tID != card.data().tID) {
        first->HideSoon();
        card.HideSoon();
    } else {
        first->SetState(Side::Pair);
        card.SetState(Side::Pair);
        // With 12 cards the sixth pair clears the board.
        if (++clearCount == uiCards.size() / 2) ChangeState(State::Clear);
    }
}
