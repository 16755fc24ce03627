#pragma once
#include "engine/core/CallBackManager.h"

namespace Tavo::Mechanism {
class RunnerAI;
enum class ObjectReportType;
}  // namespace Tavo::Mechanism
namespace Match {
class Player;
class Team;
}  // namespace Match

// The umpire of the match: what the ball game reports becomes a ruling here, and the ruling gives everybody his cue.
namespace Match::ActState {
// The batted ball
void OnHitBall();
void LaunchBattedBall();
void OnHitRewindStart();  // it leaves the bat once more, now that everybody knows where it goes
void OnBallReport(Engine::ObjectReportType report);

// The bases
void OnJudgeReport(Engine::AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase);
void OnJudgeRunnerOut(E_PLAYER_POSITION role, bool isOut, bool isFlyOut);
bool IsWinningRunHome();   // and the ball is down
void EndWithWinningRun();  // the batter has his base wherever he is
void TellEarlyArrivals();
void CountRuns(int runs);
// They tie it, or take the lead.
constexpr bool DoesTurnGame(int runs, int newLead) { return newLead >= 0 && newLead <= runs; }
bool HasTurnedGame();  // by the runs of this play, once they are counted
// Of who is safe, or was before he wanted more. None when he owes even first base to an error.
MBaseType BaseOfHit(const Engine::RunnerAI& batter);
// The fielders chose another man, or the inning was over before the batter got to first.
bool IsAnotherOutFor(const Engine::RunnerAI& batter);
int HitBases();           // that the batter has by a ball in play: 0 when it is no hit
bool IsFieldersChoice();  // the batter is on base, and another man is out for him
bool WasMisplayed();
const Player* WhoStole();  // a base, in this play; of several the one who is furthest on
// Of those who bat when the team comes in.
int FirstInOrder(const Team& team, int inning);
void SetTieBreakingRunner();

// A pitch that wasn't put in play
void OnThrowEnd();
bool IsWildWithMenOn();  // with the bases empty it costs nothing
bool IsRunForcedIn();    // by a walk, say, with the bases loaded

// Moments of the players' motions
void OnPitching();
void OnPitchingEnd();
void OnCatcherCatch();
void OnCatcherReturn();
void OnCatcherReturn1B();
void OnCatcherReturn3B();
void OnRunToFirstBase();

void SetErrorChance();
void AddPlayPattern();
bool IsEqualSituation(int situationID, int scoreType, int scoreDifference);

// Cheers, cameras and cuts
void PlayCheer();
void OnDirectionNotOut();
void OnDirectionWildPitch();
void OnDirectionSteal();
void OnDirectionSO();
void OnDirectionWinOnDefense();
void OnDirectionGoodbyeHit();
void OnDirectionHomerun();
void OnDirectionGoodbyeHomerun();
void OnDirectionGoodbyeBaseRunning();
void OnDirectionDraw();
}  // namespace Match::ActState
