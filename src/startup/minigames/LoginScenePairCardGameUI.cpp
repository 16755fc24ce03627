#include "startup/minigames/LoginScenePairCardGameUI.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Groups.h"
#include "runtime/ui/Text.h"
#include "startup/minigames/LoginScenePairCardUI.h"
#include "startup/minigames/MiniGameTables.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(LoginScenePairCardGameUI)

void LoginScenePairCardGameUI::Init() {
    if (MiniGamePairCardTBL::GetDatas().empty()) MiniGamePairCardTBL::Inst().Initialize();
    if (frameUI) frameUI->Init();
    ChangeState(State::Touch);
}

void LoginScenePairCardGameUI::OnFrame() {
    if (currState != State::Play) return;
    remain -= Clock::Delta();
    ShowClock(remain);
    if (remain <= 0) ChangeState(State::End);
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
    ShowState();
    switch (next) {
        case State::Set: return Deal();
        case State::Start: TurnAll(true); return CallLater(&LoginScenePairCardGameUI::Next, pause);
        case State::Play: return TurnAll(false);
        case State::Clear: return CallLater(&LoginScenePairCardGameUI::Next, pause);
        case State::End: remain = gameTime; return ShowClock(remain);
        default: return;
    }
}

void LoginScenePairCardGameUI::ShowState() {
    UIUtil::SetActive(goTouch, currState == State::Touch);
    UIUtil::SetActive(goGame, currState != State::Touch);
    UIUtil::SetActive(goPlaying, currState != State::Touch && currState != State::End);
    UIUtil::SetActive(goShow, currState == State::Set);
    UIUtil::SetActive(goClear, currState == State::Clear);
    UIUtil::SetActive(goEnd, currState == State::End);
}

void LoginScenePairCardGameUI::ShowClock(float seconds) {
    UIUtil::SetText(label_Remain, 999123, int(seconds));
    UIUtil::SetSlider(slider_Remain, seconds / gameTime);
}

void LoginScenePairCardGameUI::Deal() {
    for (auto& card : std::exchange(uiCards, {})) DestroyObject(card);
    selected = {};
    clearCount = 0;
    ShowClock(remain);
    auto boards = MiniGamePairCardTBL::GetDatas();
    if (boards.empty()) return;
    auto& chance = Random::Stream("login");
    auto& board = boards[size_t(chance.Int(0, int(boards.size())))];
    std::vector<int> pairs;
    for (int i = 0; i < board.row * board.col; ++i) pairs.push_back(i / 2);
    chance.Shuffle(pairs);
    goRoot->columns = board.col;
    goRoot->Changed();
    for (int pair : pairs) {
        auto card = MakeUIWithPrefab<LoginScenePairCardUI>(&goRoot->object(), src);
        card->Set(pair, fronts.at(size_t(pair)));
        card->onClickCard = Bind(this, &LoginScenePairCardGameUI::OnClickCard);
        uiCards.push_back(card);
    }
}

void LoginScenePairCardGameUI::TurnAll(bool up) {
    using Side = LoginScenePairCardUI::State;
    for (auto& card : uiCards) card->SetState(up ? Side::Show : Side::Hide);
}

void LoginScenePairCardGameUI::OnClickCard(LoginScenePairCardUI& card) {
    using Side = LoginScenePairCardUI::State;
    if (currState != State::Play) return;
    if (!selected) {
        card.SetState(Side::Open);
        selected = &card;
        return;
    }
    auto first = std::exchange(selected, {});
    if (first->pair() != card.pair()) {
        first->HideSoon();
        card.HideSoon();
        return;
    }
    first->SetState(Side::Pair);
    card.SetState(Side::Pair);
    clearCount += 2;
    if (clearCount == uiCards.size()) ChangeState(State::Clear);
}
