#pragma once

// What the lines of the commentators may ask about the running match, and what their parameter means. Where it says
// "any" that is 0. Numbers that aren't named are never true. "We" are the user's club, and in a match without him the
// side at bat. The numbers that speak of the way of a batted ball are narrowed by CommentaryCondition.
namespace Match::CommentaryFunc {
bool ConditionRandom(int);  // always

// The occasion: any; 2-3 the games of the wild card; 4-9 of the semi play-off and 10-15 of the play-off (first,
// second, third at 1-1, third at 2-0, fourth, fifth); 16-25 of the final; 26 the all-star game; or a stadium's id.
bool ConditionMatchType(int param);
bool ConditionStadium(int stadiumTID);
// The half inning that ends: 0 no runs; 1 ours, 2 that tied, 3 took the lead, 4 added to a large one, 5 when far
// behind; 6-10 the same of theirs. In extra innings 11 no runs; 12 ours, 13 that tied; 14 theirs, 15 that tied.
bool ConditionPreInningScored(int param);
bool ConditionOverTime(int);  // the bottom of the ninth
// 0 won, 1 lost, 2 drawn. Then eleven numbers for each stage of the post-season: ten for the club that has won the
// series, and one for having lost it.
bool ConditionGameResult(int param);
bool ConditionScoreType(int param);      // our runs of this play: any, 1 the game's first, 2 tie, 3 take the lead,
                                         // 4 when far behind, 5 when far ahead, 6 take it late
bool ConditionLoseScoreType(int param);  // the same of theirs
bool ConditionScore(int param);          // away * 100 + home, in a half inning with runs

bool ConditionOutCount(int outs);
bool ConditionRunner(int param);  // 0 empty, 1-3 that base alone, 4 first and second, 5 corners, 6 second and third, 7
bool ConditionBatterAdmission(int person);  // any, or that one
// His day so far. Hits count up from 9 for two times at the plate, 0 for three, 4 for four, 12, 18 and 25 for more.
bool ConditionThreeBA_OrMore(int param);
bool ConditionHomerunBefore(int param);
bool ConditionRunnerExist(int param);      // 0 nobody is out on this play, 1 somebody; or who bats or pitches
bool ConditionPlayerCondition(int param);  // from worst to best: odd for the batter, even for the pitcher

bool ConditionFirstBall(int param);  // any, or his first, second or third pitch
bool ConditionBallCount(int param);  // strikes * 4 + balls - 1
// 0 ball, 1 walk, 2 hit batter, 3 strike, 4 swinging, 5 strikeout swinging, 6 looking, 7 wild pitch. The user's swing
// missed or went foul: 8 too early, 9 too late, 10 under the ball, 11 over it.
bool ConditionBallJudge(int param);

bool ConditionFoulDirection(int param);  // 0 left, 1 right, 2 back
bool ConditionFoulCall(int param);       // any, 1 caught, 2 left, 3 right, 4 back
bool ConditionBuntDirection(int param);
bool ConditionInFieldHitDirection(int param);
bool ConditionOutFieldHitDirection(int param);
bool ConditionHit(int param);      // any, 1-17 by its way, 18 off the wall
bool ConditionHomerun(int param);  // any, or for that many runs

// A fair fly: any, 1 and 6 pitcher, 2-5 and 11-14 first, second, short, third, 7 left, 8 right, 9 centre, 10 catcher
bool ConditionDefenderCatch(int param);
bool ConditionError(int param);                // any, 1 the ball is loose, 2 it was thrown
bool ConditionHustlePlay(int param);           // 0 on his feet, 1 diving
bool ConditionDefenderThrow(int param);        // any, 1-4 to that base, 5 to the relay man
bool ConditionDefenderThrowResult(int param);  // any, 1 out, 2 safe

bool ConditionHoldBase(int base);       // a pick-off: any, or at that base
bool ConditionHoldJudge(int param);     // 0 back in time, 1 out
bool ConditionSteal(int param);         // 0 from first, 1 from second, 2 from third
bool ConditionStealSuccess(int param);  // any, 1 one of those who went isn't out
bool ConditionStealFail(int base);      // any, or he who went from that base is out
}  // namespace Match::CommentaryFunc
