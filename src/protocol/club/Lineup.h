#pragma once
#include <string>
#include <vector>

#include "net/Result.h"
#include "runtime/object/Shared.h"

class PlayerBase;
struct OptimizerData;

namespace Net {
struct LineupMoveInfo {
    Shared<PlayerBase> playerBase;  // the first that was moved
    int count = 0;                  // of the others
};

// What the new lineup no longer fulfils. The names are missing when the decks had come off before.
struct LostDecks {
    bool isAny = false;
    std::string names;
};

// The client code of an answer after which the game's roster isn't the service's.
enum class LineupMismatch { None, SwapFailed, CardMissing, FirstElsewhere, SecondElsewhere };
}  // namespace Net

// Moves the club's cards between lineup, farm and inventory.
namespace Net::GProtocol {
Result OnSend_R_MYCLUB_LINEUP_SWAP(int firstUID, int secondUID);
Result OnRecv_A_MYCLUB_LINEUP_SWAP(PacketRead& packet, LostDecks& lost);
Result OnSend_R_MYCLUB_POSITION_SWAP(int firstUID, int secondUID);
Result OnRecv_A_MYCLUB_POSITION_SWAP(PacketRead& packet, LostDecks& lost);
Result OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(int lineupUID, int invenUID);
Result OnRecv_A_MYCLUB_LINEUP_REGIST_FROM_INVEN(PacketRead& packet, LostDecks& lost);
Result OnSend_R_MYCLUB_LINEUP_REGIST_FROM_FARM(int lineupUID, int farmUID);
Result OnRecv_A_MYCLUB_LINEUP_REGIST_FROM_FARM(PacketRead& packet, LostDecks& lost);
Result OnSend_R_MYCLUB_LINEUP_AUTOSETTING(const std::vector<OptimizerData>& lineup, const std::vector<int>& farm);
Result OnRecv_A_MYCLUB_LINEUP_AUTOSETTING(PacketRead& packet, LostDecks& lost);

Result OnSend_R_MYCLUB_FARM_REGIST(const std::vector<int>& cardUIDs);
Result OnRecv_A_MYCLUB_FARM_REGIST(PacketRead& packet, LineupMoveInfo& moved);
Result OnSend_R_MYCLUB_FARM_REGIST_CANCEL(const std::vector<int>& cardUIDs);
Result OnRecv_A_MYCLUB_FARM_REGIST_CANCEL(PacketRead& packet, LineupMoveInfo& moved);

Result OnSend_R_MYCLUB_FARM_EXTEND(int presentSize);
Result OnRecv_A_MYCLUB_FARM_EXTEND(PacketRead& packet);
Result OnSend_R_MYCLUB_INVENTORY_EXTEND(int presentSize);
Result OnRecv_A_MYCLUB_INVENTORY_EXTEND(PacketRead& packet);
}  // namespace Net::GProtocol
