#pragma once
#include "cards/RosterType.h"
#include "cards/tables/PlayerTBL.h"
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/InventoryPackets.h"
#include "service/server/Session.h"

class PlayerBase;

// The cards that players own. Who has no club can't have any.
namespace Service::Cards {
// A card is in exactly one list. Only in the lineup it has a slot; the bench has no position.
struct Place {
    RosterType list = RosterType::Inven;
    int slot = -1;
    PlayerPosition position = PlayerPosition::Max;
};

// What the club has made of a card.
struct Growth {
    int exp = 0, trainingCount = 0;
    std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
    std::array<int32_t, 3> skillTIDs{};
    int enhanceCount = 0, enhancePoint = 0;
};

struct Owned {
    Row<PlayerData> design() const;  // refused for one that the tables have lost
    bool isPitcher() const;
    Net::MYCLUB_CARD ToPacket() const;
    Shared<PlayerBase> ToPlayer() const;  // as the game has it, without what team and staff add
    int Learn(int exp);                   // up to its next training: gives how much it was

    int uid = 0, tid = 0;
    Place place;
    Growth growth;
    int conditionSteps = 0;  // of today
    int usedStamina = 0, fatigue = 0;
    bool isLock = false, isTradeable = false;
    int64_t created = 0;  // Unix time
};

bool hasClub(Session& player);
int Room(Session& player);  // in the inventory, for so many more; refused without a club

std::vector<Owned> All(Session& player);
std::vector<Owned> In(Session& player, RosterType list);
// Refused for one that isn't his, and for one that is named twice.
Owned Find(Session& player, int uid);
std::vector<Owned> Find(Session& player, const std::vector<int>& uids);

// Into the inventory, with the skills that it is born with.
Net::NEW_CARD Add(Session& player, int cardTID, bool isTradeable);
void Save(Session& player, const Owned& card);
// Gives the card up. Refused for one that is locked, or in the lineup or the farm.
void Remove(Session& player, const Owned& card);

// A card outside of all clubs belongs to whatever holds it, like a letter or a listing of the auction. It keeps all
// that was made of it.
int Make(Session& player, int cardTID, const Growth& growth);  // gives its UID
void Leave(Session& player, const Owned& card);                // refused like Remove
Owned Join(Session& player, int uid);                          // into the player's inventory; refused when that is full
void Destroy(Session& player, int uid);
std::string ToText(const Growth& growth);
Growth GrowthOf(const std::string& text);
}  // namespace Service::Cards
