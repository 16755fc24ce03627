#pragma once
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "facts/match/GameScoreboard.h"
#include "facts/match/SetInfo.h"
#include "match/data/TurnRecords.h"
#include "protocol/packets/MatchStatus.h"

namespace Match {
using Net::MatchStatus;

// How the running match stands. A turn is one pitch and the play that follows it. What the ball game must know too is
// set through a method, which tells it; what only the match knows is a field.
class GameInfo {
public:
    void Reset(const SetInfo& setInfo);
    void ResetResult();  // forgets the turn
    void ChangeInning();
    void ProcessTurnEnd();  // the next batter begins with a clean count
    bool IsNextBatter() const { return hitResult() >= HitResult::HitByPitch && hitResult() != HitResult::Foul; }
    bool IsGameEnd() const { return gameScore.IsGameEnd(outs); }

    // The rules
    BallCountRule gameRule{};
    PlayStyle playStyle{};
    int passInning = 0, weatherTID = 0, timeTID = 0;
    bool isWithDH = false, isTieBreaking = false, isAllStar = false;

    // The score
    GameScoreboard gameScore;
    int inning() const { return gameScore.inning(); }
    InningType inningType() const { return gameScore.inningType(); }
    int inningLimit() const { return gameScore.inningLimit(); }
    int inningScore() const { return gameScore.inningScore(); }
    int awayScore() const { return gameScore.awayScore(); }
    int homeScore() const { return gameScore.homeScore(); }
    int defenseLead() const;  // below 0 when the side in the field is behind
    void SetInning(int inning);
    void SetInningType(InningType half);
    void AddScore(int runs, InningType half = InningType::Max);  // Max: for the side at bat

    // The count. Under FullCount whatever is set is three balls and two strikes.
    int outCount() const { return outs; }
    int ballCount() const { return balls; }
    int strikeCount() const { return strikes; }
    void SetOutCount(int count) { Field().outCount = outs = count; }
    void SetBallCount(int count) { Field().ballCount = balls = isFullCount() ? 3 : count; }
    void SetStrikeCount(int count) { Field().strikeCount = strikes = isFullCount() ? 2 : count; }
    void IncOutCount() { Field().outCount = outs += outs < 3; }
    void IncBallCount() { Field().ballCount = balls += balls < 4; }
    void IncStrikeCount() { Field().strikeCount = strikes += strikes < 3; }
    void DecOutCount() { Field().outCount = outs -= outs > 0; }
    void DecBallCount() { Field().ballCount = balls -= balls > 0; }
    void DecStrikeCount() { Field().strikeCount = strikes -= strikes > 0; }

    // The pitch
    const PitchInfo& pitchInfo() const { return pitch; }
    void SetPitchInfo(const PitchInfo& info);
    void SetPitchIndicatorStartPos(Vec2 position) { pitch.indicatorStartPos = position; }
    const WildPitchInfo& wildPitchInfo() const { return wildPitch; }
    void SetWildPitchInfo(const WildPitchInfo& info);
    bool isWildPitch() const { return wildPitch.active; }
    bool isHitByPitch() const { return Field().isHitByPitch; }
    void SetHitByPitch(bool isOn) { Field().isHitByPitch = isOn; }
    void AddPitchingData(Vec2 position) { listPitching.push_back({hitResult(), position}); }
    void ClearPitchingData() { listPitching.clear(); }
    std::vector<PitchingData> listPitching;  // to the batter who is up
    BaseType holdBase = BaseType::Max;       // of a pick-off
    bool isPitchStart = false, isIBB = false, batterFirstBall = false;
    bool isAttackThrowEnd = false;  // the batting side has seen the pitch to its end

    // The swing and the batted ball
    const HitInfo& hitInfo() const { return hit; }
    void SetHitInfo(const HitInfo& info);
    bool isHit() const { return Field().isHit; }
    static bool IsHit(batter_swing swing, bool isFoul);  // the bat met the ball
    bool isFoul() const { return Field().isFoul; }
    void SetFoul(bool isOn) { Field().isFoul = isOn; }
    bool isBuntReady() const { return Field().isBuntReady; }
    void SetBuntReady(bool isOn) { Field().isBuntReady = isOn; }
    batter_swing swingType() const { return Field().swingType; }
    strikezoneArea strikezoneType() const { return Field().strikezoneType; }
    void SetSwingMotion(batter_swing swing, strikezoneArea area);
    float impactDistance() const { return Field().impactDistance; }
    void SetHitDistance(float distance);  // beyond a big home run a metre counts half
    HitResult hitResult() const { return Field().hitResult; }
    void SetHitResult(HitResult result) { Field().hitResult = result; }
    TurnResult turnResult() const { return turn; }
    void SetTurnResult(TurnResult result) { Field().turnResult = turn = result; }
    bool isSwing = false, isContactMiss = false;
    SwingTiming swingTiming{};

    // The fielders' luck in this play
    float errorFumbleChance = 0, errorTunnelChance = 0;  // 0 to 100
    float errorLRDegree = 0;
    uint8_t errorLHDegree = 0, errorPower = 0;

    // The runners
    void SetStealBase(BaseType target, bool isSteal, float delay);
    bool isSteal() const { return Field().IsStealState(); }
    bool steal1Bto2B() const { return Field().GetIsSteal(StealType::Base1ToBase2); }
    bool steal2Bto3B() const { return Field().GetIsSteal(StealType::Base2ToBase3); }
    bool steal3BtoHB() const { return Field().GetIsSteal(StealType::Base3ToBaseH); }
    void SetOverLeadBase(BaseType base, bool isOverLead);
    bool isOverLead1B() const { return Field().GetIsOverLead(ePP_RUNNER_1B); }
    bool isOverLead2B() const { return Field().GetIsOverLead(ePP_RUNNER_2B); }
    bool isOverLead3B() const { return Field().GetIsOverLead(ePP_RUNNER_3B); }

    // What may be done only so often, lest it hold up the game
    int holdCount = 0, IBBCount = 0, straightBBCount = 0;
    bool CheckAvailableHold() const;
    bool CheckAvailableIBB() const;
    bool CheckAvailableStraightBB() const;

    // The computer gets help against an inning that runs away.
    bool IsCorrectionScore() const;
    void CalcCorrectionScoreBalance() { isCorrectionScore = IsCorrectionScore(); }
    bool isCorrectionScore = false;  // for the batter who is up

    // Duels
    bool mainClient = false;  // what both sides share is decided here; always so against the computer
    MatchStatus matchStatus = MatchStatus::Max;
    float playerStatusTime = 0, pitchAndStealTime = 0, changePlayerTime = 0, hrModeStartTime = 0;
    bool isMyPause = false, isOtherPause = false;

    bool isShowSimulation = false;  // the screen of a simulated game shows the plays

private:
    static Engine::InfoContainer& Field() { return Engine::Instance::INFO_CONTAINER(); }
    bool isFullCount() const { return gameRule == BallCountRule::FullCount; }
    void MirrorScoreboard();

    int outs = 0, balls = 0, strikes = 0;
    PitchInfo pitch;
    WildPitchInfo wildPitch;
    HitInfo hit;
    TurnResult turn = TurnResult::Max;
};
}  // namespace Match
