#pragma once
#include "facts/match/PlayModuleType.h"
#include "facts/match/SetInfo.h"
#include "facts/season/SeriesType.h"
#include "net/Result.h"
#include "runtime/object/Action.h"

namespace Match {
class GameReward;
}
namespace Net {
struct SEASON_MATCH_PAY;
struct MATCH_SIDES;
struct SEASON_MATCH_TERMS;
}  // namespace Net

// The club's game of a round. A start or a resume leaves the whole match in the schedule's matchDataMgr.
namespace Net::GProtocol {
uint8_t ConvertPlayTypeToByte(Match::PlayType type);  // a game that is watched counts as played
Match::PlayType ConvertByteToPlayType(uint8_t code);

// How a game stands that was broken off.
struct OpenGame {
    int inning = 0;
    bool isBottom = false;
    int awayRuns = 0, homeRuns = 0;
    bool isOver = false;  // he left before he saw its result
};

Result OnSend_R_SEASON_ACTION_PLAY();
Result OnSend_R_SEASON_HIGHLIGHT_PLAY();
Result OnSend_R_SEASON_MATCH_START(Match::PlayType type, Match::PlayStyle style, int ticketUID, bool isSkip);
Result OnSend_R_SEASON_MATCH_CONTINUE();
// Only tells how that game stands. Who resumes it before the answer has come takes it up with that answer.
Result AskForOpenGame(Action<const OpenGame&> tell);
// Once all games of the round are over. The records of the other games go first, so that all is booked together.
Result OnSend_R_SEASON_MATCH_END();

Result OnRecv_A_SEASON_ACTION_PLAY(PacketRead& packet);
Result OnRecv_A_SEASON_HIGHLIGHT_PLAY(PacketRead& packet);
Result OnRecv_A_SEASON_MATCH_START(PacketRead& packet);
Result OnRecv_A_SEASON_MATCH_CONTINUE(PacketRead& packet);
Result OnRecv_A_SEASON_MATCH_END(PacketRead& packet);

bool isMatchOpen(const Result& start);    // a game has begun already: it is to be taken up again
bool isMatchOver(const Result& resumed);  // nothing is left to play: its result is there, and waits to be booked
bool isMatchTold(const Result& resumed);  // it was only asked for how it stands

// What the answers of the post-season share with these.
Result OnRead_SEASON_MATCH_START(const SEASON_MATCH_TERMS& terms, const MATCH_SIDES& sides, int pitchCount = 0);
// Takes the pay, names the next round, and shows the club's game.
void OnRead_SEASON_MATCH_END(const SEASON_MATCH_PAY& pay, MyClub::Season::SeriesType nextSeries, int nextRound);
void ShowOwnGame(Match::GameReward reward);  // puts it back for the result screen
}  // namespace Net::GProtocol
