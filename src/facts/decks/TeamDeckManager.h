#pragma once
#include <span>

#include "cards/teamdeck/TeamDeckRules.h"
#include "facts/decks/TeamDeckSlot.h"
#include "runtime/object/Signal.h"

namespace Net {
struct A_TEAM_DECK;
}
using TeamDeckSlotPacket = Net::A_TEAM_DECK;

// The decks of one team: which ones its lineup satisfies, and which are in force. It asks the server nothing.
class TeamDeckManager {
public:
    static inline Signal changed;  // what lies on the slots, of any team

    enum class Owner { Team, Account };

    explicit TeamDeckManager(Owner owner = Owner::Team) { storage.marksNewDecks = owner == Owner::Account; }
    TeamDeckManager(const TeamDeckManager&) = delete;

    void Initialize();
    // The decks go on their slots unchecked. The next update takes off those that the cards don't satisfy.
    void Initialize(std::span<const TeamDeckData> decks, PlayerList cards, Action<> onAutoUnequip);

    void SetTargetPlayers(PlayerList cards);
    void PacketToData(const std::vector<TeamDeckSlotPacket>& slots);
    void SetTeamDeckDatas(std::span<const TeamDeckData> decks);
    void Unequip(std::span<const int> slotNumbers);
    void Update();  // one of the target cards has changed, or the account's level
    void ClearNewItems() { storage.ClearNews(); }

    std::vector<int> teamDeckTIDs() const { return slotGroup.itemTIDs(); }
    // What a card of the lineup will get from the decks in force once it has changed: it may come to belong to a deck,
    // or the lineup no longer fulfil it.
    StatUnit BonusAfterChange(int cardUID, const TeamDeck::Member& changed) const;
    // The decks in force that a lineup wouldn't fulfil.
    std::vector<const TeamDeckStorageItem*> LostWith(std::span<const TeamDeck::Member> lineup) const;
    std::string NamesOfLost(const PlayerList& lineup) const;  // empty for none
    std::vector<TeamDeckData> teamDeckDatas() const;

    PlayerList targetPlayers;
    TeamDeckSlotGroup slotGroup{targetPlayers};
    TeamDeckStorage storage;

private:
    TeamDeck::Standing CheckConditions(const TeamDeckListTBLData& deck) const;
    TeamDeckStorageItem* GetRecommend();  // the best deck that no earlier slot was offered the like of

    std::vector<TeamDeck::Member> members;  // the target cards, as of this update
    std::vector<TeamDeckStorageItem*> recommendItems;
};
