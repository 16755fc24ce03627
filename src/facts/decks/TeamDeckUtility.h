#pragma once
#include "cards/PlayerBaseList.h"
#include "cards/teamdeck/TeamDeckData.h"
#include "cards/teamdeck/TeamDeckRules.h"
#include "runtime/object/Event.h"

class TeamDeckSlot;
namespace Match {
class xPlayerData;
}

namespace TeamDeck {
namespace Const {
inline constexpr const char *REGIST_PREFIX_NEW = "NEW_", *REGIST_NEW_SLOT = "NEW_SLOT_TEAMDECK";
inline constexpr const char* NO_TEXT = "null";  // shows that a table lacks a row
}  // namespace Const
}  // namespace TeamDeck

namespace TeamDeckUtility {
using Conditions = std::span<const TeamDeck::Condition>;

inline bool CheckConditionUnit(const TeamDeck::Condition& condition, const PlayerBase& card) {
    return TeamDeck::Meets(condition, TeamDeck::MemberOf(&card));
}

// Texts: a line for each active condition
std::string GetConditionStringWithForm(Conditions conditions, std::span<const int> counts = {});  // what it takes
std::string GetAppliedStringWithForm(Conditions conditions);                                      // who gains

// What is new: each is true only once on this machine.
bool TakeNewMark(const TeamDeckListTBLData& deck);
bool GetNewSlot(std::span<const TeamDeckSlot> slots);  // one of them is seen unlocked

// The decks of other teams. The first of a list belongs to slot 1.
void SetTeamDeck(const PlayerList& cards, std::span<const int> deckTIDs);        // every deck on every card
void SetTeamDeck(const PlayerList& cards, std::span<const TeamDeckData> decks);  // on those that gain from it
std::vector<TeamDeckData> GetTeamDeckData(std::span<const int> deckTIDs);
std::vector<TeamDeckData> GetTeamDeckData(std::span<const TeamDeckSlot> slots);
const Event<>& onDeckLost();  // another team's lineup no longer fulfils one of its decks: the player is told

// A match trusts the slots: each player who gains from a deck gets its bonus, and nobody is counted.
void AddDeckBonus(std::span<const int> deckTIDs, std::span<Match::xPlayerData> players);
void AddDeckBonus(std::span<const TeamDeckData> decks, std::span<Match::xPlayerData> players);
}  // namespace TeamDeckUtility
