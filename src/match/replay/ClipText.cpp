/*
 * Describes the lines of a clip once, in templates that take either a ClipWriter with a const clip
 * or a ClipReader with a clip to fill. ClipLines goes through the parts in a fixed order, and that
 * order of lines and fields is the file format. Locals such as holdBase stand in for fields that
 * the clip doesn't keep: they are written with a set value, and what is read into them is dropped.
 * The limits in Within bind the reader alone; the writer puts down whatever value it is given.
 */
#include "match/replay/ClipText.h"

#include "facts/match/LineupData.h"
#include "match/replay/ClipLines.h"
#include "runtime/base/Error.h"
#include "runtime/base/Format.h"

namespace Replay {
namespace {
using Engine::MBaseType;

constexpr int shownInnings = 12, most = 1'000'000;

// A scoreboard as a line holds it.
struct BoardLine {
    using Innings = std::array<std::array<int, 2>, shownInnings>;  // number and runs

    BoardLine() = default;
    explicit BoardLine(const Match::GameScoreboard& board)
        : inning(board.inning()),
          inningLimit(board.inningLimit()),
          half(board.inningType()),
          away(board.awayRecord),
          home(board.homeRecord) {
        // Innings count from 1, places from 0. The score of an inning after the twelfth has no
        // place in the line.
        for (int i = 0; i < shownInnings; ++i) {
            top[i] = {i + 1, board.GetInningScore(i + 1, Engine::InningType::Top)};
            bottom[i] = {i + 1, board.GetInningScore(i + 1, Engine::InningType::Bottom)};
        }
    }

    Match::GameScoreboard ToBoard() const {
        Match::GameScoreboard board;
        board.Reset(inning, inningLimit);
        board.SetInningType(half);
        Fill(board, top, Engine::InningType::Top);
        Fill(board, bottom, Engine::InningType::Bottom);
        // The records come last, so that they end up as the line has them even if setting an
        // inning's score should touch them.
        board.awayRecord = away;
        board.homeRecord = home;
        return board;
    }

    int inning = 1, inningLimit = 0;
    Engine::InningType half{};
    Innings top{}, bottom{};
    Match::BaseRecord away, home;

private:
    // The innings to come stay blank.
    void Fill(Match::GameScoreboard& board, const Innings& innings, Engine::InningType side) const {
        // With inning 5, both sides get their innings 1 to 4 and neither gets 6 or later. In
        // inning 5 itself a side is filled only if it doesn't come after the current half in
        // InningType.
        for (auto [number, runs] : innings)
            if (number < inning || (number == inning && side <= half)) board.SetInningScore(number, side, runs);
    }
};

void Board(ClipWriter& file, const std::optional<Match::GameScoreboard>& board);
void Board(ClipReader& file, std::optional<Match::GameScoreboard>& board);

// Within holds a reference, so the reader fills the line through these temporaries. A board takes
// 3 + 2 * 12 * 2 + 2 * 4 = 59 fields, with nothing left out for innings not yet played.
void BoardFields(auto& file, auto& line) {
    file.Put(Within(line.inning, 1, 99), line.half, Within(line.inningLimit, 0, 99));
    for (auto* innings : {&line.top, &line.bottom})
        for (auto& [number, runs] : *innings) file.Put(Within(number, 0, 99), Within(runs, 0, 999));
    for (auto* side : {&line.away, &line.home})
        file.Put(Within(side->runs, 0, 999), Within(side->hits, 0, 999), Within(side->errors, 0, 999),
                 Within(side->balls, 0, 999));
}

void Board(ClipWriter& file, const std::optional<Match::GameScoreboard>& board) {
    // The clip must have its scoreboard by now, as value() throws std::bad_optional_access on an
    // empty one.
    const BoardLine line(board.value());
    BoardFields(file, line);
}

void Board(ClipReader& file, std::optional<Match::GameScoreboard>& board) {
    BoardLine line;
    BoardFields(file, line);
    board = line.ToBoard();
}

// What each line of a clip holds, for writing it and for reading it

void CommonLine(auto& file, int order, auto& now) {
    file.Begin(order);
    Board(file, now.gameScore);
    // The counts must have been set before writing: one still at -1 is written as it is, but
    // refused when read.
    file.Put(Within(now.count_S, 0, 3), Within(now.count_B, 0, 4), Within(now.count_O, 0, 3),
             Within(now.batterOrder, 0, Match::battingOrderCount - 1), now.pitcherTID, Within(now.pitchCount, 0, 999),
             now.useStaminaInGame, now.useStamina, now.fatigue, now.formationTID, Within(now.runnerState, 0, 7));
    file.End();
}

void PlayLine(auto& file, int order, auto& states) {
    file.Begin(order);
    // Reading, Count resizes the list, so the loop below fills places that have just been made.
    // Two states give the clip's number, 2, and then time, state, time, state.
    file.Count(states, mostEvents);
    for (auto& state : states) file.Put(state.replayTime, state.what);
    file.End();
}

void PointLine(auto& file, int order, auto& point) {
    file.Line(order, point.playPoint, point.recType, Within(point.before_outcount, 0, 3),
              Within(point.before_runnerstate, 0, 7), Within(point.before_score_A, 0, 999),
              Within(point.before_score_H, 0, 999), Within(point.after_outcount, 0, 3),
              Within(point.after_runnerstate, 0, 7), Within(point.after_score_A, 0, 999),
              Within(point.after_score_H, 0, 999), Within(point.earnScore, 0, 999));
}

void BatterLines(auto& file, int order, auto& batter) {
    constexpr int swingKind = 0, buntKind = 1, hitKind = 2;
    // Tells the three lines' events apart in the file only. It can't be const, because the reader
    // stores a field in it, and so it is set anew before each line.
    int kind = swingKind;
    Vec2 indicator{0};  // nobody needs it to see the swing again
    file.Begin(order);
    file.Put(batter.cardTID);
    // Has writes no field of its own. The reader takes the record to be there if the line goes on,
    // so an optional record must be the last thing on its line.
    if (file.Has(batter.swingData)) {
        auto& swing = batter.swingData->what;
        file.Put(batter.swingData->replayTime, kind, swing.hit.LHValue, swing.hit.LRValue, swing.hit.hitSlice,
                 swing.hit.sliceAngle, swing.hit.slicePoint, swing.hit.hitForce, swing.hit.hitPos, indicator,
                 swing.swingType, swing.strikezoneType, swing.hitResult, swing.isFoul, swing.isHBP);
    }
    file.End();

    // This line is written even without a hit time, then holding just the clip's number, because
    // the reader expects it before the bunts.
    file.Begin(order);
    kind = hitKind;
    if (file.Has(batter.hitTime)) file.Put(*batter.hitTime, kind);
    file.End();

    file.Begin(order);
    file.Count(batter.buntList, mostEvents);
    kind = buntKind;
    for (auto& bunt : batter.buntList) file.Put(bunt.replayTime, kind, bunt.what);
    file.End();
}

void PitcherLines(auto& file, int order, auto& pitcher) {
    // Written as Max even when there is a pitch; the reader must still take the field, or isIBB
    // would get its value.
    Match::BaseType holdBase = Match::BaseType::Max;  // a pick-off has no pitch
    file.Begin(order);
    file.Put(pitcher.cardTID);
    if (file.Has(pitcher.pitchData)) {
        auto& pitch = *pitcher.pitchData;
        file.Put(pitch.pitchTID, pitch.pitchPos, pitch.ballReachTime, pitch.ballMovement, pitch.carelessPitch,
                 pitch.pitchRelease, holdBase, pitch.isIBB);
    }
    file.End();

    file.Begin(order);
    if (file.Has(pitcher.throwEndData)) {
        auto& [hitResult, loose] = pitcher.throwEndData->what;
        file.Put(pitcher.throwEndData->replayTime, hitResult, loose.active, loose.pos.x, loose.pos.y, loose.lh,
                 loose.lr, loose.power);
    }
    file.End();
}

void RunFields(auto& file, auto& run) {
    using Engine::ePP_BATTER, Engine::ePP_RUNNER_3B;
    constexpr int lastKind = Engine::OChangeToBaseInfo::motion;
    // The runner's role counted from the batter, who is 0. Reading, the role comes from its own
    // field and this one is only checked for its range.
    int index = +run.runnerRole - +ePP_BATTER;
    file.Put(Within(index, 0, 3), Within(run.runnerRole, +ePP_BATTER, +ePP_RUNNER_3B),
             Within(run.runState, 0, lastKind), run.runnerPos, Within(run.targetBase, 0, 255), run.eventTime,
             run.endTime);
}

void ReachFields(auto& file, auto& reach) {
    using Engine::ePP_BATTER, Engine::ePP_RUNNER_3B;
    int index = +reach.position - +ePP_BATTER;
    file.Put(Within(index, 0, 3), Within(reach.position, +ePP_BATTER, +ePP_RUNNER_3B), reach.runState,
             Within(reach.reachBase, 0, +Engine::MBaseType::BaseH));
}

void RunnerLines(auto& file, int order, auto& runners) {
    // Each slot has a line of its own, a line with the number of events, and one line per event,
    // so a runner with two events takes four lines. Empty slots are written too: the reader knows
    // a runner by his place in the file, not by onBase.
    for (int slot = 0; slot < int(runners.size()); ++slot) {
        auto& runner = runners[slot];
        int onBase = slot, endBase = -1;
        float leadDelay = -1;
        file.Line(order, runner.TID, onBase, runner.leadDist, leadDelay, runner.IsSteal, runner.stealDelay, endBase);
        file.Begin(order);
        file.Count(runner.baserunList, mostEvents);
        file.End();
        for (auto& event : runner.baserunList) {
            file.Begin(order);
            // Reading, this puts an empty event of the right kind in place, which get_if then
            // finds and the matching function fills. The kind is the index in RunBase, so changing
            // the order of its alternatives changes the meaning of existing files.
            file.TimeAndKind(event);
            if (auto* run = std::get_if<0>(&event)) RunFields(file, run->what);
            if (auto* reach = std::get_if<1>(&event)) ReachFields(file, reach->what);
            file.End();
        }
    }
}

// The result refers to the caller's role and must not outlive it.
auto Fielder(auto& role) { return Within(role, +Engine::ePP_NONE, +Engine::ePP_RF); }
auto Base(auto& base) { return Within(base, 0, +MBaseType::Relay); }

// Unlike the optional records elsewhere, the plan has all its fields even when there is none: a
// leading 0 or 1 tells which, and the values of none fill the line.
void CatchLine(auto& file, int order, auto& defender) {
    int isPlanned = defender.swingDefInfo.has_value();
    file.Begin(order);
    file.Put(Within(isPlanned, 0, 1));
    const Engine::EventHitCatch none{.catchSpeedType = Engine::HIT_CATCH_SPEED_TYPE::DynamicSpeed};
    // A copy that can be changed, since the reader needs somewhere to put the fields before it is
    // known whether they are kept.
    std::remove_cvref_t<decltype(*defender.swingDefInfo)> plan = defender.swingDefInfo.value_or(none);
    file.Put(plan.hitBallCatchType, Within(plan.defenseRole, 0, 9), plan.catchType, plan.catchSpeedType, plan.Dir,
             plan.MoveType, plan.IsFly, plan.IsFencePlay, plan.posX, plan.posZ, plan.Height, plan.Time, plan.CatchAngle,
             plan.BallSpeed, plan.AverageSpeedOfPlayer, plan.RemainTimeWithBestSpeed, plan.MotionParameter);
    file.End();
    // The writer's defender is const, so this assignment must not even be compiled for it. After a
    // 0 the fields have been read and checked, but swingDefInfo is left alone.
    if constexpr (!std::is_const_v<std::remove_reference_t<decltype(defender)>>)
        if (isPlanned) defender.swingDefInfo = plan;
}

void ThrowFields(auto& file, auto& plan) {
    file.Put(Fielder(plan.throwPlayerRole), Fielder(plan.throwTargetRole),
             Within(plan.targetBase, 0, +MBaseType::Juggle), plan.targetPosition, plan.fThrowStartTime,
             plan.fBallStartTime, plan.fBallReachTime, plan.WaitTime, plan.fThrowAngle, plan.fThrowSpeed,
             plan.bThrowWide, plan.bThrowBound, plan.bOnBaseCatch, plan.bTargetRunCatch, plan.motionParameter,
             plan.catchMotionParameter, plan.isRounding);
}

void RunToBaseFields(auto& file, auto& plan) {
    file.Put(Fielder(plan.playerRole), Base(plan.TargetBase), plan.fStartTime, plan.fEndTime, plan.fStartPosX,
             plan.fStartPosZ, plan.fEndPosX, plan.fEndPosZ, plan.MoveType);
}

void JudgeFields(auto& file, auto& call) {
    file.Put(Within(call.runnerRole, 0, +Engine::ePP_RUNNER_TOTAL), Within(call.errorRole, 0, 9), call.bOut, call.bTag);
}

void TagFields(auto& file, auto& plan) {
    file.Put(Fielder(plan.tagPlayer), Base(plan.tagBase), plan.tagType, Within(plan.tagTargetPlayer, 0, 13),
             plan.startTime, plan.endTime, plan.motionParameter);
}

void DefenderLines(auto& file, int order, auto& defender) {
    CatchLine(file, order, defender);
    file.Begin(order);
    file.Count(defender.throwList, mostEvents);
    file.End();
    for (auto& event : defender.throwList) {
        file.Begin(order);
        // The kinds follow ThrowBase: 0 is a throw, 1 a run to a base, 2 a call and 3 a tag. As
        // with the runners, their order is part of the format.
        file.TimeAndKind(event);
        if (auto* thrown = std::get_if<0>(&event)) ThrowFields(file, thrown->what);
        if (auto* run = std::get_if<1>(&event)) RunToBaseFields(file, run->what);
        if (auto* call = std::get_if<2>(&event)) JudgeFields(file, call->what);
        if (auto* tag = std::get_if<3>(&event)) TagFields(file, tag->what);
        file.End();
    }
}

// No count goes before these, so reading relies on record.record having as many counters as when
// it was written.
void Counters(auto& file, auto& record) {
    for (auto& count : record.record) file.Put(Within(count, 0, most));
}

void RecordLines(auto& file, int order, auto& side) {
    auto list = [&](auto& records, int mostRecords, auto fieldsOf) {
        file.Begin(order);
        file.Count(records, size_t(mostRecords));
        file.End();
        for (auto& slot : records) {
            file.Begin(order);
            // A missing record leaves only the clip's number on its line, which keeps the others
            // in their places. In clip 7, three records with the second one missing give "7,3", a
            // full line, "7" and a full line. The comma operator puts the fields that name the
            // player before his counters.
            if (file.Has(slot)) fieldsOf(*slot), Counters(file, *slot);
            file.End();
        }
    };
    list(side.batterRec, Match::batterCount, [&](auto& record) {
        file.Put(record.uniqueID, record.cardTID, record.teamTID, Within(record.position, -1, 255),
                 Within(record.lineup, -1, 255), Within(record.order, -1, 255));
    });
    list(side.pitcherRec, Match::pitcherCount, [&](auto& record) {
        file.Put(record.uniqueID, record.cardTID, record.teamTID, Within(record.position, -1, 255),
                 Within(record.order, -1, 255), Within(record.pitchCount, 0, 999));
    });
}

// Every line begins with the same number, so when one is missing at the end of a clip, the reader
// meets the next clip's number and refuses it.
void ClipLines(auto& file, int order, auto& clip) {
    CommonLine(file, order, clip.common);
    PlayLine(file, order, clip.playState);
    PointLine(file, order, clip.point);
    BatterLines(file, order, clip.batter);
    PitcherLines(file, order, clip.pitcher);
    RunnerLines(file, order, clip.runner);
    DefenderLines(file, order, clip.defender);
    RecordLines(file, order, clip.record_A);
    RecordLines(file, order, clip.record_H);
}

// Only these are played again by themselves.
bool IsShown(Match::GameStateType state) {
    using enum Match::GameStateType;
    return state == TurnEnd || state == HomeRunDugout || state == Score;
}

Shared<Clip> ReadClip(ClipReader& file) {
    auto clip = MakeShared<Clip>();
    // The number is taken as it comes, and the remaining lines of the clip are then held to it.
    clip->order = file.BeginAny();
    file.Put(clip->type);
    ClipLines(file, clip->order, *clip);
    // Reading the field has only made sure that the state has a name; here the clip is refused if
    // it isn't one of those shown.
    for (const auto& state : clip->playState)
        if (!IsShown(state.what)) throw Error(Format("a play goes through the state {0}", NameOf(state.what)));
    return clip;
}
}  // namespace

// The const clip makes each template take its writing form. The text ends with a line break,
// without which the reader would take the last line for cut off.
std::string WriteClip(const Clip& clip) {
    ClipWriter file;
    file.Line(clip.order, clip.type);
    ClipLines(file, clip.order, clip);
    return file.Take();
}

std::string ReadClips(std::vector<Shared<Clip>>& clips, std::string_view text) {
    try {
        // A clip is added only once it has been read completely, so the damaged one leaves nothing
        // behind and those before it stay. Reading stops there. Empty text adds nothing and is no
        // fault.
        for (ClipReader file(text); !file.isAtEnd();) clips.push_back(ReadClip(file));
        return {};
    } catch (const Error& error) {
        return error.what();
    }
}
}  // namespace Replay
