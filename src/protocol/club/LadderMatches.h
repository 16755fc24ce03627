#pragma once
#include "facts/ladder/Ladders.h"
#include "net/Result.h"

// A ladder's matches: those that the game plays by itself, those of two people, and those that place a club. The one
// that was begun or taken up is described by the ladders' matchDataMgr, and what it pays stands there too.
namespace Match {
class DataLoader;
class GameLoader;
struct xTeamLoadData;
}  // namespace Match

namespace Net {
struct E_NETWORKMATCH_MATCH_ENTER_MYCLUB;
struct E_VERSUS_PLACEMENT_RESULT;
struct MATCH_SIDES;
struct VERSUS_TEAM;
}  // namespace Net

namespace Net::GProtocol {
bool isNobodyFound(const Result& join);  // to be asked again
Result OnRecv_A_VERSUS_HIGHLIGHT_Q_JOIN(PacketRead& packet);
bool isLadderMatchOver(const Result& resumed);  // it has its result already
Result OnRecv_A_VERSUS_HIGHLIGHT_MATCH_CONTINUE(PacketRead& packet);
Result OnSend_R_VERSUS_HIGHLIGHT_MATCH_END();
Result OnRecv_A_VERSUS_HIGHLIGHT_MATCH_END(PacketRead& packet);

// A side with all that its club adds to its players.
Match::xTeamLoadData OnRead_VERSUS_TEAM(const VERSUS_TEAM& told, const MATCH_SIDES& sides, size_t side);

// What the match server tells of two clubs, on a ladder or in a championship: the rules and teams go into the match.
Shared<Match::GameLoader> OnRead_MATCH_ENTER(const E_NETWORKMATCH_MATCH_ENTER_MYCLUB& told, Match::DataLoader& match);
Result OnRecv_E_NETWORKMATCH_MATCH_ENTER_MYCLUB(PacketRead& packet);  // from the match server: both are there
Result OnRecv_E_NETWORKMATCH_MATCH_END_MYCLUB(PacketRead& packet);

Result OnSend_R_VERSUS_PLACEMENT_MATCH_START(MyClub::LadderType type);
Result OnRecv_A_VERSUS_PLACEMENT_MATCH_START(PacketRead& packet);
void ReportPlacementMatch(MyClub::LadderType type);  // a failure completes the reward, as a refusal does
Result OnRecv_A_VERSUS_PLACEMENT_MATCH_END(PacketRead& packet);
E_VERSUS_PLACEMENT_RESULT OnRecv_E_VERSUS_PLACEMENT_RESULT(PacketRead& packet);
}  // namespace Net::GProtocol
