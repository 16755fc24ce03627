#include "engine/core/GameGlobal.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/flow/modules/MatchParts.h"

namespace Match {
namespace {
// Books one play from where everybody stands at its end. The last clip type named is that of the play.
class Scorer {
public:
    explicit Scorer(GameManager& gameMgr)
        : game(*gameMgr.gameInfo),
          players(*gameMgr.playerMgr),
          pitcher(players.pitcher()),
          batter(players.batter()),
          score(AIFunc::GetRunnerCount(Engine::RunnerCountType::score)) {}

    // In a duel an error is what the side in the field sees, and is counted once the match server tells it.
    void OnRecording_Defender() const {
        for (auto role : fielderRoles) {
            const Engine::DPlayer* fielder = Engine::Instance::GetDPlayer(role);
            if (!fielder || fielder->ErrorCount == 0) continue;
            if (Instance::gameMgr->isLocalGame()) GameRecorder::OnError(players.GetPlayer(role), fielder->ErrorCount);
            GameRecorder::OnSituation(Situation::E, players.GetPlayer(role), fielder->ErrorCount);
        }
    }

    void OnRecording_Runner() {
        for (auto role : runnerRoles) {
            Player* player = players.GetPlayer(role);
            const Engine::RunnerAI* runner = Engine::Instance::GetRunner(role);
            if (player && runner) BookRunner(*player, *runner);
        }
    }

    void OnRecording_Batter() const {
        const Engine::RunnerAI* runner = Engine::Instance::GetRunner(ePP_BATTER);
        if (!runner) return;
        if (game.hitResult() == HitResult::NotOut) {
            GameRecorder::OnStrikeOut(batter, runner->isOut);
            GameRecorder::OnSituation(Situation::SO, batter);
        } else if (runner->isOut) {
            BookBatterOut(*runner);
        } else {
            BookBatterSafe(*runner);
        }
        if (runner->isScore && !runner->isOut) GameRecorder::OnRunsScored(batter);
    }

private:
    using Situation = GameSituationType;

    static void Clip(ClipType first, int further = 0) {
        ReplayExporter::Inst().SetClipType(ClipType(+first + further));
    }
    static void Note(const Player* player, Situation situation, int runs, ClipType clip, int further = 0) {
        GameRecorder::OnSituation(situation, player, runs);
        Clip(clip, further);
    }

    // Where he is called out he hasn't been, even if his own game had seen him there before the call came.
    static MBaseType LastBaseOf(const Engine::RunnerAI& runner) {
        const bool isOutThere = runner.isOut && runner.currentBase == runner.targetBase;
        return isOutThere ? Engine::PrevBase(runner.currentBase) : runner.currentBase;
    }

    void BookRunner(Player& player, const Engine::RunnerAI& runner) {
        const bool hasAdvanced = LastBaseOf(runner) > runner.startBase();
        const bool isPickOff = game.holdBase != BaseType::Max;
        bAdvance |= hasAdvanced;
        if (runner.isOut) {
            GameRecorder::OnRunnerOut(pitcher);
            bForceOut |= runner.isForce();
            ++runnerOutCount;
            if (!game.isSteal() && +game.holdBase == +runner.startBase())
                Note(&player, Situation::PKO, 0, ClipType::hold_out);
        } else if (runner.isScore) {
            GameRecorder::OnRunsScored(&player);
        }
        if (IsStealJudged(runner)) BookSteal(player, runner, hasAdvanced);
        if (runner.isOut && !isPickOff && (hasAdvanced || (game.isHit() && !runner.isForce())))
            Note(&player, Situation::OOB, 0, ClipType::out_on_base);
        if (game.holdBase >= BaseType::Base_1 && game.holdBase <= BaseType::Base_3)
            Clip(ClipType::hold_1b, +game.holdBase - +BaseType::Base_1);
    }

    // Not when the batter's turn would have moved him anyway.
    bool IsStealJudged(const Engine::RunnerAI& runner) const {
        const HitResult result = game.hitResult();
        const bool isMoved = game.isHit() || result == HitResult::NotOut || result == HitResult::HitByPitch ||
                             (result == HitResult::Balls && runner.isForce());
        return !isMoved && Engine::Instance::INFO_CONTAINER().GetIsSteal(runner.playerRole());
    }

    void BookSteal(Player& player, const Engine::RunnerAI& runner, bool hasAdvanced) const {
        if (!hasAdvanced && !runner.isOut && game.outCount() >= 3) return;
        GameRecorder::OnStolenBase(&player, hasAdvanced);
        if (hasAdvanced)
            Note(&player, Situation::SB, 0, ClipType::steal_1to2, +runner.startBase() - +MBaseType::Base1);
        else
            Note(&player, Situation::CS, 0, ClipType::steal_out);
    }

    void BookBatterOut(const Engine::RunnerAI& runner) const {
        const HitResult result = game.hitResult();
        if (result == HitResult::StrikeOut || result == HitResult::BuntOut) {
            GameRecorder::OnStrikeOut(batter);
            Note(batter, Situation::SO, 0, ClipType::so);
        } else if (IsSacrifice()) {
            GameRecorder::OnSacrificeHit(batter);
            game.isBuntReady() ? Note(batter, Situation::SAC, score, ClipType::sac_hit)
                               : Note(batter, Situation::SF, score, ClipType::sac_fly);
        } else if (result == HitResult::FlyOut) {  // however far he has run meanwhile
            const bool isDeep = game.impactDistance() > GameGlobal::inFieldDistance;
            GameRecorder::OnHitOut(batter);
            Note(batter, Situation::AO, 0, isDeep ? ClipType::outField_fly_out : ClipType::inField_fly_out);
        } else if (runner.isForce()) {
            BookGroundOut();
        } else {  // he was safe, and wanted more
            BookArrival(std::min(ActState::BaseOfHit(runner), MBaseType::Base3));
            GameRecorder::OnRunnerOut(pitcher);
            Note(batter, Situation::OOB, score, ClipType::out_on_base);
        }
    }

    bool IsSacrifice() const {
        const bool isGoodBunt = game.isBuntReady() && runnerOutCount == 0 && game.outCount() < 3;
        return !bForceOut && bAdvance && (isGoodBunt || (score > 0 && game.hitResult() == HitResult::FlyOut));
    }

    void BookGroundOut() const {
        GameRecorder::OnHitOut(batter);
        if (runnerOutCount == 0)
            Note(batter, Situation::GO, score, ClipType::infield_ground_out);
        else if (runnerOutCount == 1)
            Note(batter, Situation::GDP, 0, ClipType::double_play);
        else
            Note(batter, Situation::TP, 0, ClipType::triple_play);
    }

    void BookBatterSafe(const Engine::RunnerAI& runner) const {
        switch (game.hitResult()) {
            case HitResult::Homerun: return BookHit(MBaseType::BaseH);
            case HitResult::GroundDouble: return BookHit(MBaseType::Base2);
            case HitResult::Balls:
                GameRecorder::OnBaseOnBalls(batter);
                return Note(batter, Situation::BB, score, ClipType::bb);
            case HitResult::HitByPitch:
                GameRecorder::OnHitByPitchedBall(batter);
                return Note(batter, Situation::HBP, score, ClipType::hbp);
            default:
                if (game.IsNextBatter()) BookBallInPlay(runner);
        }
    }

    void BookBallInPlay(const Engine::RunnerAI& runner) const {
        if (!ActState::IsAnotherOutFor(runner)) return BookArrival(ActState::BaseOfHit(runner));
        GameRecorder::OnAtBat(batter);
        Note(batter, Situation::GO, score, ClipType::infield_ground_out);
    }

    // In a duel that, too, is what the side in the field sees. Until the match server tells it, he has batted, no more.
    // Only the goals can't wait: with this play the match may be booked.
    void CountArrival(void (*count)(Player*), std::optional<BatterRecordType> hit = {}) const {
        if (Instance::gameMgr->isLocalGame()) return count(batter);
        GameRecorder::OnAtBat(batter);
        batter->recorder->hitToCome = hit;
    }

    void BookArrival(MBaseType hit) const {
        if (hit != MBaseType::None) return BookHit(hit);
        CountArrival(GameRecorder::OnBaseByError);
        Note(batter, Situation::ROE, score, ClipType::inField_fly_error);
    }

    void BookHit(MBaseType base) const {
        if (base == MBaseType::BaseH) {
            CountArrival(GameRecorder::OnHomeRun, BatterRecordType::Homerun);
            return Note(batter, Situation::HR, score, ClipType::hr, std::max(score, 1) - 1);
        }
        constexpr std::array hits{GameRecorder::OnSingleHit, GameRecorder::OnDoubleHit, GameRecorder::OnTripleHit};
        const int extraBases = +base - +MBaseType::Base1;
        CountArrival(hits.at(size_t(extraBases)), BatterRecordType(+BatterRecordType::Hit1 + extraBases));
        Note(batter, Situation(+Situation::HIT + extraBases), score,
             game.isBuntReady() ? ClipType::bunt_hit1 : ClipType::hit1, extraBases);
    }

    const GameInfo& game;
    const PlayerManager& players;
    Player *pitcher, *batter;
    const int score;                           // the batter's own run too
    bool bForceOut = false, bAdvance = false;  // of the runners who were on base
    int runnerOutCount = 0;
};
}  // namespace

void BasePlayModule::OnRecording() {
    if (gameMgr->isReplayGame()) return;
    Scorer scorer(*gameMgr);
    scorer.OnRecording_Defender();
    scorer.OnRecording_Runner();
    scorer.OnRecording_Batter();
}
}  // namespace Match
