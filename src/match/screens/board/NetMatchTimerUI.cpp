#include "match/screens/board/NetMatchTimerUI.h"

#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(NetMatchTimerUI)

bool NetMatchTimerUI::IsShownIn(State state) const {
    if (Match::Instance::gameMgr->isLocalGame() || !Match::Instance::gameMgr->isManualGame()) return false;
    const bool hasReleaseView = GameSetting::pitcherBatterControlType == GameSetting::PITCHER_BATTER_CONTROL_TYPE::New;
    if (state == State::ThrowWait) return Match::Instance::gameMgr->opTeam().isPlayedByPerson();
    return state == State::Ready2Hit || (state == State::ThrowRelease && hasReleaseView);
}

void NetMatchTimerUI::OnEnter(State state) {
    readySince = Clock::GameTime();
    StatePanel::OnEnter(state);
}

// Mostly the pitch follows at once.
void NetMatchTimerUI::Apply(State state) {
    constexpr double aMoment = 0.5;
    const bool isReady = state == State::ThrowWait;
    UIUtil::SetActive(img_count, !isReady);
    UIUtil::SetActive(go_Waiting, isReady && Clock::GameTime() > readySince + aMoment);
    if (!isReady) CountDown();
}

void NetMatchTimerUI::CountDown() {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    if (game.isPitchStart) return SetActive(false);
    const int digit = std::max(int(std::ceil(game.pitchAndStealTime)), 1);
    if (digit == shownDigit) return;
    shownDigit = digit;
    UIUtil::SetImage(img_count, UIUtil::GetAtlas("InGame"), Format("IN_C_NO_{0}", digit));
}
