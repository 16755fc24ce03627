#include "match/screens/opening/GalleryPanels.h"

#include "facts/challenge/ChallengeManager.h"
#include "match/data/Exhibition.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "match/screens/GameStateUI.h"
#include "match/screens/dev/InGameDevUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(GalleryPanels)

namespace {
constexpr std::pair<const char*, Match::GameStateType> rarePanels[] = {
    {"PrevMatchUI", Match::GameStateType::PreviousInfo},
    {"RankerInfoUI", Match::GameStateType::RankerInfo},
    {"ReplayClipInfoUI", Match::GameStateType::Ready2Hit}};

void MakeUpHistory() {
    Match::DataManager& match = *Match::Instance::dataMgr;
    const int away = match.teamMgr.awayTeam()->teamTID, home = match.teamMgr.homeTeam()->teamTID;
    const int other = Match::Exhibition::Clubs().back();
    match.awayTeamRecentRecords = {{away, other, 12, 4, 0},
                                   {away, other, 1, 2, 1},
                                   {other, away, 3, 3, 2},
                                   {other, away, 0, 5, 0},
                                   {away, home, 7, 6, 0}};
    match.homeTeamRecentRecords = {{other, home, 2, 1, 1}, {home, other, 4, 0, 0}};
    ChallengeManager::Inst().weeks.selRanker = MakeShared<Challenge::Ranker>(Challenge::Ranker{
        .weekDay = Challenge::WeekDay::Fri, .rankType = 1, .rankValue = 3, .teamTID = home, .accountName = "Old Barn"});
}

// A single, a home run, a walk without a pitch, and a play of somebody who isn't in the match.
void MakeUpClips() {
    constexpr int fastball = 100001;
    const Match::Team& attack = Match::Instance::attackTeam();
    const int pitcher = Match::Instance::defenseTeam().pitcher()->cardTID();
    const Replay::Pitcher pitch{pitcher, Replay::PitchingData{.pitchTID = fastball,
                                                              .pitchPos = {0.12f, 0.8f},
                                                              .ballReachTime = 0.43f,
                                                              .pitchRelease = Match::PitchRelease::Good}};
    auto batter = [&](int slot) { return attack.FindBatterByIndex(slot)->cardTID(); };
    auto swing = [](float angle, Engine::HitResult result) {
        const Match::HitInfo hit{
            .active = true, .hitPos = {0.1f, 0.8f, 0.3f}, .LHValue = angle, .LRValue = -12, .hitForce = 41.5f};
        return Replay::Timed<Replay::SwingData>{0, {.hit = hit, .hitResult = result}};
    };
    auto point = [](float points, int before, int after, int homeScore) {
        return Replay::Point{
            .playPoint = points, .before_runnerstate = before, .after_runnerstate = after, .after_score_H = homeScore};
    };
    const Replay::Common now{.gameScore = Match::Instance::gameInfo().gameScore};
    const Replay::Clip clips[] = {
        {0, ClipType::hit1, now, point(4.5f, 0, 1, 0), {batter(0), swing(9, Engine::HitResult::GroundBall)}, pitch},
        {1, ClipType::hr2, now, point(21, 1, 0, 2), {batter(1), swing(28, Engine::HitResult::Homerun)}, pitch},
        {2, ClipType::ibb, now, point(2, 0, 1, 2), {batter(2)}, {pitcher}},
        {3, ClipType::so, now, point(3, 0, 0, 0), {}, pitch}};
    auto record = MakeShared<DataCenter::ReplayData>();
    for (const Replay::Clip& clip : clips) record->AddClip(MakeShared<Replay::Clip>(clip));
    DataCenter::Inst::replayMgr->SetCurrentReplay(record);
    DataCenter::Inst::replayMgr->replayPlayer.SetPlayClip(record->GetClip(1));
}

void MakeUpLog() {
    LogManager& log = LogManager::Inst();
    log.Log("A made-up note");
    log.LogWarning("A made-up warning");
    log.LogError("A made-up error");
    log.LogException(Error("A made-up exception"));
}
}  // namespace

void GalleryPanels::ShowNext() {
    if (panel) DestroyObject(&panel->object());
    if (next == std::size(rarePanels)) {
        next = 0;
        return;
    }
    MakeUpHistory();
    MakeUpClips();
    const auto [name, state] = rarePanels[next++];
    panel = UIBase::MakeUI<StatePanel>(&object(), UIResc("GamePlay", name));
    panel->OnEnter(state);
}

void GalleryPanels::ToggleDevTools() {
    if (devUI) return DestroyObject(&devUI->object());
    MakeUpClips();
    MakeUpLog();
    devUI = UIBase::MakeUI<InGameDevUI>(&object(), UIResc("GamePlay", "InGameDevUI"));
}
