#include "match/screens/menu/MatchHintUI.h"

#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameUtil.h"
#include "match/rules/atbat/BatAim.h"
#include "match/rules/change/ChangeAI.h"
#include "match/screens/MatchUp.h"
#include "match/screens/batting/BatterMarks.h"
#include "runtime/device/KeyValueStore.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/LayoutRect.h"
#include "texts/Batting.h"
#include "ui/UIUtil.h"

COMPONENT(MatchHintUI)

namespace {
struct Line {
    int text, times;
};
constexpr Line lines[] = {{Texts::swingAsRingsMeet, 3},
                          {Texts::swingWhileBallIsComing, 3},
                          {Texts::clickWherePitchGoes, 2},
                          {Texts::batFindsBall, 1},
                          {Texts::betterPitchHasNoRing, 2},
                          {Texts::bestPitchShowsNothing, 2},
                          {Texts::coloursTellPitches, 2},
                          {Texts::yourRunnersRunByThemselvesTo, 1},
                          {Texts::yourFieldersThrowByThemselvesTo, 1},
                          {Texts::throwWhereYouSay, 4},
                          {Texts::slipsDownTheMiddle, 2},
                          {Texts::slipsIntoTheDirt, 2}};  // by Hint

std::string KeyOf(MatchHintUI::Hint hint) { return "HINT_" + NameOf(hint); }
int TimesTold(MatchHintUI::Hint hint) { return KeyValueStore::Settings().GetInt(KeyOf(hint)); }
bool IsToTell(MatchHintUI::Hint hint) {
    return hint != MatchHintUI::Hint::None && TimesTold(hint) < lines[+hint].times;
}

// A steal, or a ball that got away: what it was like to read is told after another one.
bool IsPlayedOn(const Match::GameInfo& pitched) {
    return pitched.isSteal() || pitched.isWildPitch() || pitched.hitResult() == Match::HitResult::NotOut;
}

// The picture goes to whoever struck him out, or takes his base.
bool HasItsOwnScene(Match::GameStateType state) {
    using enum Match::HitResult;
    const Match::HitResult result = Match::Instance::gameInfo().hitResult();
    return state == Match::GameStateType::ThrowEnd && (result == StrikeOut || result == Balls || result == HitByPitch);
}
}  // namespace

// The log's words stand where a hint does.
void MatchHintUI::Init() {
    Match::Instance::gameInterface().OnPitchLog.Add(
        Bind(this, [this](bool isOpen) { object().Get<CanvasGroup>()->SetAlpha(isOpen ? 0 : 1); }));
}

MatchHintUI::Hint MatchHintUI::HintFor(State state) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const bool isBatting = match.attackTeam().isMyTeam();
    const bool hasRing = !Match::BatAim::isNewScheme() || match.isDerby();
    if (!match.isManualGame()) return Hint::None;
    if (state == State::Ready2Hit) return !isBatting ? Hint::Aim : hasRing ? Hint::Swing : Hint::SwingByBall;
    if (state == State::ThrowEnd) return isBatting && !IsPlayedOn(*match.gameInfo) ? HintAfterPitch() : Hint::None;
    // The practice has a page for these.
    if (state != State::Control || !match.gameInfo->isHit() || match.isTutorialGame()) return Hint::None;
    if (isBatting) return match.isAutoRunning() ? Hint::Runners : Hint::None;
    return match.isAutoDefense() ? Hint::Fielders : Hint::Throws;
}

MatchHintUI::Hint MatchHintUI::HintAfterPitch() {
    if (const Hint ofSlip = HintOfSlip(); IsToTell(ofSlip)) return ofSlip;
    const Hint ofMark = Match::BatAim::isNewScheme() ? Hint::None : HintOfMark();
    return IsToTell(ofMark) ? ofMark : Hint::Colours;
}

// The sign at the pitcher was there for a moment only.
MatchHintUI::Hint MatchHintUI::HintOfSlip() {
    switch (Match::Instance::gameInfo().pitchInfo().carelessPitch) {
        case Match::CarelessPitchType::CenterPitch: return Hint::Mistake;
        case Match::CarelessPitchType::WildPitch: return Hint::DirtBall;
        default: return Hint::None;
    }
}

// What he has just seen of it for the first time. That a ring may be missing is told when one was: nobody knows whether
// the next pitch has one. Who lets a ball pass needn't hear when to swing, and one in the dirt wasn't well thrown. That
// the best show no mark says little to who hasn't heard of the ring.
MatchHintUI::Hint MatchHintUI::HintOfMark() {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const Match::PitchInfo& pitch = game.pitchInfo();
    const bool isStrike = Match::GameUtil::IsStrike(pitch.pitchPos);
    if (TimingContactUI::CanBeRead(pitch))
        return isStrike && Match::BatAim::isAutoTracking() ? Hint::FollowingBat : Hint::None;
    const bool isAsMeant = pitch.carelessPitch == Match::CarelessPitchType::Max;
    if (!isAsMeant || (!isStrike && !game.isSwing)) return Hint::None;
    const bool isSpotHidden = pitch.pitchRelease == Match::PitchRelease::Best;
    return isSpotHidden && TimesTold(Hint::HiddenRing) > 0 ? Hint::HiddenSpot : Hint::HiddenRing;
}

// It makes room for the cards and buttons that stand at its place. How to swing has no more to say once the ball is in
// play, nor how to pitch at the plate, nor how to aim once the needle runs, nor where to throw once that is done, nor
// anything once the computer plays. Before a pitch there will be another time for what it tells, so he may read on.
void MatchHintUI::OnEnter(State state) {
    using enum Match::GameStateType;
    SetActive(!Match::IsDecided(state) &&
              !IsAnyOf(state, PitcherAdmission, BatterAdmission, HomeRunDugout, Score, ChangeInning, ChangePlayer));
    const bool hasAimed = shown == Hint::Aim && state == ThrowRelease && Match::BatAim::isNewScheme();
    if (IsAnyOf(state, Hit, HomeRun, Control, ChangeInning) || HasItsOwnScene(state) || shown == Hint::Throws ||
        hasAimed || !Match::Instance::gameMgr->isManualGame())
        UIUtil::SetActive(go_Hint, false);
    if (HasItsOwnScene(state)) return;
    const bool isBatting = Match::Instance::attackTeam().isMyTeam();
    if (wasBatting != isBatting) {
        wasBatting = isBatting;
        UIUtil::SetActive(go_Hint, false);
    }
    const bool isReading = state == State::Ready2Hit && go_Hint->Active();
    if (isReading || SuggestReliever(state)) return;
    const Hint hint = HintFor(state);
    if (IsToTell(hint)) Tell(hint);
}

// Whom the computer would bring in. Once for each who tires.
bool MatchHintUI::SuggestReliever(State state) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::Team& team = match.defenseTeam();
    if (state != State::Ready2Hit || !team.isMyTeam() || !match.isManualGame() || match.isTutorialGame()) return false;
    const Match::Player& pitcher = *team.pitcher();
    if (pitcher.cardTID() == tiredCardTID || MatchUp::Stamina(pitcher).health > 0) return false;
    const auto change = Match::ChangeAI::GetPitcherChange(match);
    if (!change) return false;
    tiredCardTID = pitcher.cardTID();
    UIUtil::SetText(txt_Hint, Texts::bringInFreshPitcher, pitcher.name(), change.in->name());
    Show(Hint::None);
    return true;
}

void MatchHintUI::Tell(Hint hint) {
    KeyValueStore::Settings().SetInt(KeyOf(hint), TimesTold(hint) + 1);
    UIUtil::SetText(txt_Hint, lines[+hint].text);
    Show(hint);
}

// Who guesses at the plate has two switches there, one above the other. Who times his release, which he may also do
// from now on, has its gauge there and his aim above it: he reads below the scoreboard, until the ball is in play.
void MatchHintUI::OnUpdate(State state) {
    constexpr float usual = 76, aboveSwitches = 108, belowBoard = -168;  // of its lower edge
    const bool isBatting = Match::Instance::attackTeam().isMyTeam();
    const bool hasSwitches = isBatting && Match::BatAim::isNewScheme();
    const bool hasGauge = !isBatting && !GameSetting::isAutoPitchRelease && state != State::Control;
    const Vec2 edge(0.5f, hasGauge ? 1 : 0);
    LayoutRect& place = *go_Hint->rect();
    place.SetAnchors(edge, edge);
    place.SetPosition({0, hasGauge ? belowBoard : hasSwitches ? aboveSwitches : usual});
}

void MatchHintUI::Show(Hint hint) {
    const bool showsBall = hint == Hint::HiddenRing || hint == Hint::HiddenSpot;
    shown = hint;
    UIUtil::SetActive(go_Ball, showsBall);
    UIUtil::SetActive(go_Info, !showsBall);
    UIUtil::SetActive(go_Hint, false);  // its time begins anew
    UIUtil::SetActive(go_Hint, true);
}
