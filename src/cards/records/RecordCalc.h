#pragma once
#include <cstdint>
#include <string>

// From counted plays to averages. Without any plays an average is 0; runs allowed without an out are 99.99.
namespace RecordCalc {
int AB(int bat, int sacrificeHit, int balls, int ballD);  // at-bats of plate appearances
int HIT(int hit1, int hit2, int hit3, int homerun);
uint16_t BSD(int balls, int ballD);  // walks of both kinds

float AVG(int hit, int ab);
float OBP(int hit, int ab, int balls, int ballD, int sacrificeHit);
float SLG(int hit, int ab, int hit2, int hit3, int homerun);
float OPS(float obp, float slg);

std::string InningString(int outs);  // "5 2/3"
float Inning(int outs);
float ERA(int games, int earnedRuns, int outs);
float OBA(int hits, int opponentBat);
float WHIP(int balls, int hits, float innings);
float WinRate(int win, int lose);
float Kp9(int strikeOuts, int outs);
float BBp9(int balls, int outs);
float BBpK(int balls, int strikeOuts);
}  // namespace RecordCalc
