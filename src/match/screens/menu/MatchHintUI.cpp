#include "match/screens/menu/MatchHintUI.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameUtil.h"
#include "match/rules/atbat/BatAim.h"
#include "match/screens/batting/BatterMarks.h"
#include "runtime/device/KeyValueStore.h"
#include "runtime/object/Reflect.h"
#include "texts/Batting.h"
#include "ui/UIUtil.h"

COMPONENT(MatchHintUI)

namespace {
struct Line {
    int text, times;
};
constexpr Line lines[] = {{Texts::swingAsRingsMeet, 3},
                          {Texts::swingWhileBallIsComing, 3},
                          {Texts::aimWhileYouPitch, 2},
                          {Texts::blueMarkIsOutside, 2},
                          {Texts::betterPitchHasNoRing, 2},
                          {Texts::bestPitchShowsNothing, 2},
                          {Texts::yourRunnersRunByThemselvesTo, 1},
                          {Texts::yourFieldersThrowByThemselvesTo, 1}};  // by Hint
}  // namespace

MatchHintUI::Hint MatchHintUI::HintFor(State state) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const bool isBatting = match.attackTeam().isMyTeam();
    if (!match.isManualGame()) return Hint::None;
    if (state == State::Ready2Hit)
        return !isBatting ? Hint::Aim : Match::BatAim::isNewScheme() ? Hint::SwingByBall : Hint::Swing;
    if (state == State::ThrowEnd) return isBatting && !Match::BatAim::isNewScheme() ? HintAfterPitch() : Hint::None;
    const bool hasOptions = !match.isTutorialGame();  // which these two tell of
    if (state != State::Control || !match.gameInfo->isHit() || !hasOptions) return Hint::None;
    if (isBatting) return match.isAutoRunning() ? Hint::Runners : Hint::None;
    return match.isAutoDefense() ? Hint::Fielders : Hint::None;
}

// What he has just seen of it for the first time.
MatchHintUI::Hint MatchHintUI::HintAfterPitch() {
    const Match::PitchInfo& pitch = Match::Instance::gameInfo().pitchInfo();
    if (TimingContactUI::CanBeRead(pitch))
        return Match::GameUtil::IsStrike(pitch.pitchPos) ? Hint::None : Hint::OutsideSpot;
    return pitch.pitchRelease == Match::PitchRelease::Best ? Hint::HiddenSpot : Hint::HiddenRing;
}

void MatchHintUI::OnEnter(State state) {
    SetActive(true);
    const Hint hint = HintFor(state);
    if (hint == Hint::None) return;
    auto& store = KeyValueStore::Settings();
    const std::string key = "HINT_" + NameOf(hint);
    const int told = store.GetInt(key);
    if (told >= lines[+hint].times) return;
    store.SetInt(key, told + 1);
    UIUtil::SetText(txt_Hint, lines[+hint].text);
    const bool showsBall = hint == Hint::HiddenRing || hint == Hint::HiddenSpot;
    UIUtil::SetActive(go_Ball, showsBall);
    UIUtil::SetActive(go_Info, !showsBall);
    UIUtil::SetActive(go_Hint, false);  // its time begins anew
    UIUtil::SetActive(go_Hint, true);
}
