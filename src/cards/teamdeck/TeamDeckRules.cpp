/*
 * Decides whether a lineup fulfils a team deck and which of its cards gain by it. Cards are first
 * reduced to Members, so that the rules need only a design and an optional level. Evaluate counts
 * the cards for each active condition and gathers those that gain, and GiveBonusIfSatisfied writes
 * the outcome back to the cards.
 */
#include "cards/teamdeck/TeamDeckRules.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/teamdeck/TeamDeckCardKindTBL.h"
#include "cards/teamdeck/TeamDeckData.h"

Row<TeamDeckListTBLData> TeamDeckData::tblData() const { return TeamDeckListTBL::GetData(teamDeckTID); }

namespace TeamDeck {
Member MemberOf(const PlayerBase* card) {
    if (!card) return {};
    // Leaves the level unset, which is not the same as level 0: such a card fails an Enhance
    // condition whatever it asks for.
    if (!card->myClubInfo) return {card->playerData()};
    return {card->playerData(), card->myClubInfo->enhance.count};
}

std::vector<Member> MembersOf(const PlayerList& cards) {
    std::vector<Member> members;
    // An empty place still gets a Member, so that places in the result match places in the lineup.
    for (auto& card : cards) members.push_back(MemberOf(card.get()));
    return members;
}

bool Meets(const Condition& condition, const Member& card) {
    if (!card.design) return false;
    const PlayerData& design = *card.design;
    const int first = condition.values[0], second = condition.values[1];
    switch (ConditionType(condition.conditionType)) {
        using enum ConditionType;
        case TeamGroup: return design.teamGroupTID == first;
        case TeamList: return design.teamTID == first;
        case Kind: return design.cardKindTID == first;
        case PlayerTID: return design.playerTID == first;
        case Enhance: return card.enhance && *card.enhance >= first;
        // One of the two is enough.
        case KindAndTeamGroup: return design.cardKindTID == first || design.teamGroupTID == second;
        case KindAndTeamList: return design.cardKindTID == first || design.teamTID == second;
        // Type 0 ends here too, so unused conditions of a deck match no card.
        default: return false;
    }
}

bool MeetsAny(std::span<const Condition> conditions, const Member& card) {
    return std::ranges::any_of(conditions, [&](auto& condition) { return Meets(condition, card); });
}

bool GainsFrom(const TeamDeckListTBLData& deck, const Member& card) {
    return MeetsAny(deck.conditions, card) || (card.design && TeamDeckCardKindTBL::Contains(card.design->cardKindTID));
}

Evaluation Evaluate(const TeamDeckListTBLData& deck, std::span<const Member> lineup) {
    // Without this a deck with no active conditions would be satisfied by nobody at all.
    if (lineup.empty()) return {};
    Evaluation result{.isSatisfied = true};
    for (auto& condition : deck.conditions) {
        if (!condition.isActive()) continue;
        int count = int(std::ranges::count_if(lineup, [&](auto& card) { return Meets(condition, card); }));
        // Inactive conditions add no entry, so counts can be shorter than deck.conditions and its
        // indices can differ.
        result.counts.push_back(count);
        result.isSatisfied &= count >= condition.leastPlayer;
    }
    for (size_t i = 0; i < lineup.size(); ++i)
        if (GainsFrom(deck, lineup[i])) result.applied.push_back(i);
    return result;
}

bool GiveBonusIfSatisfied(const TeamDeckListTBLData& deck, int slotNum, const PlayerList& lineup) {
    const Evaluation standing = Evaluate(deck, MembersOf(lineup));
    if (standing.isSatisfied)
        for (size_t place : standing.applied) lineup[place]->SetTeamDeck(slotNum, &deck);
    // The places are filled even when the deck is not satisfied, so isSatisfied has to be checked
    // before they are used.
    return standing.isSatisfied;
}
}  // namespace TeamDeck
