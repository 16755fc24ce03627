/*
 * Shows a home run duel between the user and a computer opponent: names and counts, clock, focus
 * bar, rules, calls and result. Init has to run first, since it fetches the duel and takes the
 * bar's initial width as that of full focus. Apply then answers a change of state, while OnUpdate
 * keeps the bar and the clock current. What happens to a ball is announced through Call.
 */
#include "match/derby/DerbyBoardUI.h"

#include "engine/ball/BallManager.h"
#include "engine/core/Instance.h"
#include "facts/match/DataManager.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/tables/SeasonHomerunDefineTBL.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/rules/MatchUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "texts/HomerunDuel.h"
#include "ui/UIUtil.h"

COMPONENT(DerbyBoardUI)
RECORD(DerbyBoardUI::Side)

namespace {
using Rule = SeasonHomerunDefine;
constexpr int lastSeconds = 10;

int RuleOfDerby(Rule rule) { return SeasonHomerunDefineTBL::GetData(rule); }
}  // namespace

void DerbyBoardUI::Side::Apply(const Match::HRDerbyPlayerEx& slugger) const {
    UIUtil::SetText(txt_Name, slugger.player->player->name());
    UIUtil::SetText(txt_Count, "{0}", slugger.totalCount);
}

void DerbyBoardUI::Init() {
    duel = Match::Instance::dataMgr->hrDerby->GetPlayerRound();
    fullFocusWidth = bar_Focus->Size().x;
}

bool DerbyBoardUI::IsShownIn(State state) const {
    return !IsAnyOf(state, State::None, State::StartWait, State::Wait, State::AirView, State::GameExit);
}

void DerbyBoardUI::Apply(State state) {
    own.Apply(*duel->GetUserPlayer());
    rival.Apply(*duel->GetAIPlayer());
    const bool isAwaited = state == State::Ready2Hit;
    UIUtil::SetActive(go_Rules, isAwaited);
    UIUtil::SetActive(go_Result, state == State::GameEnd);
    if (isAwaited) TellRules();
    if (state == State::GameEnd) TellResult();
    const float distance = Match::Instance::gameInfo().impactDistance();
    if (state == State::HomeRun) CallHomeRun(distance);
    // A turn that ends straight from Control had no home run in between, so the ball fell short.
    // This needs the previous state, which is why shownState is updated only afterwards.
    if (state == State::TurnEnd && shownState == State::Control) CallShort(distance);
    shownState = state;
}

void DerbyBoardUI::OnUpdate(State state) {
    const Match::HRDerbyPlayerEx& slugger = *duel->GetUserPlayer();
    // Half of Focus_Max gives half the full width. The cast keeps the division from dropping the
    // fraction.
    bar_Focus->SetWidth(fullFocusWidth * slugger.concentrate / float(RuleOfDerby(Rule::Focus_Max)));
    // Rounded up, so 0.4 seconds left still shows 1, and 0 appears only when the time is over.
    const int second = int(std::ceil(slugger.remainTime));
    // Lets the rest run once for each second shown, not at each update; otherwise the countdown
    // sound would start over and over.
    if (shownSecond == second) return;
    shownSecond = second;
    UIUtil::SetText(txt_Clock, "{0}", second);
    UIUtil::SetActive(go_Hurry, second <= lastSeconds);
    if (duel->isPlaying && second <= lastSeconds) AppSound::PlayUISound(UIEffectSound::MatchingCountDown);
    // Time is up while a pitch is on its way, so this ball still counts as the last. No distance
    // goes with the call.
    if (second == 0 && state == State::Throw) Call({}, Texts::lastBallOfTurn);
}

void DerbyBoardUI::TellRules() {
    const Match::HRDerbyPlayerEx& other = *duel->GetAIPlayer();
    const int seconds = int(duel->GetUserPlayer()->remainTime);
    // Less time than a full turn means that the duel goes on after a draw, and the rules are
    // worded for that.
    const bool isReplay = seconds < RuleOfDerby(Rule::PlayTime);
    UIUtil::SetText(txt_Rules, isReplay ? Texts::levelSoGoOn : Texts::hitMoreThanHe, other.player->player->name(),
                    other.totalCount, seconds);
    UIUtil::SetText(txt_Bonus, Texts::longOnesAddTime, RuleOfDerby(Rule::BonusTime_Distance),
                    RuleOfDerby(Rule::BonusTime));
}

void DerbyBoardUI::CallHomeRun(float distance) {
    // A ball that lands exactly at the bonus distance counts as long.
    const bool isLong = distance >= float(RuleOfDerby(Rule::BonusTime_Distance));
    Call(distance, isLong ? Texts::homeRunAddsTime : Texts::homeRunOfDerby, RuleOfDerby(Rule::BonusTime));
}

// The fence isn't as far everywhere.
void DerbyBoardUI::CallShort(float distance) {
    const Vec3 landing = Engine::Instance::BALL_MANAGER().ballPhysics.GetImpactPosition(0);
    // The cast drops the fraction, so 0.6 would become 0; at least 1 is told, because the ball did
    // fall short.
    Call(distance, Texts::shortOfFence, std::max(1, int(Match::MatchUtility::DistanceFromFenceToPosition(landing))));
}

void DerbyBoardUI::Call(std::optional<float> distance, int words, int figure) {
    // Without a distance its text is hidden, and the 0 written into it next isn't seen.
    UIUtil::SetActive(txt_Distance, distance.has_value());
    UIUtil::SetText(txt_Distance, Texts::metresOfHomeRun, int(distance.value_or(0)));
    UIUtil::SetText(txt_Call, words, figure);
    UIUtil::SetActive(go_Call, false);  // its time begins anew
    UIUtil::SetActive(go_Call, true);
}

void DerbyBoardUI::TellResult() {
    const Match::HRDerbyPlayerEx &slugger = *duel->GetUserPlayer(), &other = *duel->GetAIPlayer();
    // Only a higher count wins; with equal counts the other one is named as going on.
    const bool isWon = slugger.totalCount > other.totalCount;
    UIUtil::SetActive(go_Confetti, isWon);
    UIUtil::SetActive(go_Call, false);
    UIUtil::SetText(txt_Result, isWon ? Texts::wonDerbyDuel : Texts::lostDerbyDuel, slugger.totalCount,
                    other.totalCount);
    UIUtil::SetText(txt_Winner, Texts::goesOnInDerby, (isWon ? slugger : other).player->player->name());
}
