#pragma once
#include <optional>
#include <span>
#include <vector>

#include "cards/PlayerBaseList.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "runtime/base/Enum.h"

struct PlayerData;

// When a lineup has a deck, and who gains by it. Game and service both go by these.
namespace TeamDeck {
// Year, Attribute and the ratings may stand in a table, but no card meets them.
ENUM(ConditionType, None = 0, TeamGroup = 101, TeamList = 102, Kind = 501, Year = 502, PlayerTID = 503, Attribute = 601,
     B_Correct = 701, B_Power, B_BattingEye, C_Run, D_Defense, D_Throw, P_BallPower, P_Control, P_Stamina, P_Mental,
     Enhance = 801, KindAndTeamGroup = 2001, KindAndTeamList = 2002)

using Condition = TeamDeckListTBLData::Condition;

// What a deck looks at in a card.
struct Member {
    Row<PlayerData> design;      // without one it meets nothing
    std::optional<int> enhance;  // only a club's cards have a level
};
Member MemberOf(const PlayerBase* card);
std::vector<Member> MembersOf(const PlayerList& cards);

struct Evaluation {
    bool isSatisfied = false;
    std::vector<size_t> applied;  // who gets the bonus, by place in the lineup
    std::vector<int> counts;      // one for each active condition; none for an empty lineup
};

bool Meets(const Condition& condition, const Member& card);
bool MeetsAny(std::span<const Condition> conditions, const Member& card);
bool GainsFrom(const TeamDeckListTBLData& deck, const Member& card);  // once the deck is in force
Evaluation Evaluate(const TeamDeckListTBLData& deck, std::span<const Member> lineup);
bool GiveBonusIfSatisfied(const TeamDeckListTBLData& deck, int slotNum, const PlayerList& lineup);
}  // namespace TeamDeck
