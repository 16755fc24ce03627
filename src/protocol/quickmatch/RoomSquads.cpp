#include "protocol/quickmatch/RoomSquads.h"

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cards/club/Development.h"
#include "facts/club/coach/CoachRules.h"
#include "facts/club/equipment/EquipRules.h"
#include "facts/decks/TeamDeckUtility.h"
#include "protocol/match/KeptMatch.h"

namespace Net::GProtocol {
namespace {
using MyClub::PlayerStatus;

void EmptyLineup(Roster& roster) {
    for (auto& card : roster.GetMainRosterPlayers()) {
        roster.RemoveCard(card->cardUID, RosterType::Lineup);
        roster.AddCard(card, RosterType::Inven);
    }
}

// Reserves may share a position with those who start.
Shared<PlayerBase> Field(Roster& roster, const MATCH_PLAYER& told) {
    if (!roster.FindCard(told.cardUID)) roster.BuildToInven(told.cardUID, told.cardTID);
    auto card = roster.RemoveCard(told.cardUID);
    if (!card) return {};
    const MATCH_PLACES& places = told.places;
    card->SetIndex(card->isPitcher() ? places.pitcherSlot : places.batterSlot);
    card->SetPosition(PlayerPosition(int(card->isPitcher() ? places.pitcherPosition : places.batterPosition)));
    roster.AddCard(card, RosterType::Lineup);
    return card;
}

void Train(PlayerBase& card, const MATCH_PLAYER& told) {
    card.MyClubInfoInit();
    for (int source = 0; source < +PlayerStatus::Max; ++source) card.MyClubClearAddStat(PlayerStatus(source));
    MyClub::Develop(card, {told.exp, told.trainingCount, told.trainingStats, told.skillTIDs, told.enhance, 0});
}

void Tire(PlayerBase& card, const MATCH_PLAYER& told) {
    card.useStamina = told.usedStamina;
    card.fatigue = told.fatigue;
}
}  // namespace

void OnRead_QUICKMATCH_PLIST(const QUICKMATCH_SQUAD& squad, QuickMatch::Team& side) {
    using MyClub::EquipType;
    if (!side.roster) side.roster = MakeShared<Roster>();
    EmptyLineup(*side.roster);
    for (auto& told : squad.players)
        if (auto card = Field(*side.roster, told)) {
            card->SetCondition(ConditionState(told.condition));
            Tire(*card, told);
            Train(*card, told);
        }
    const PlayerList lineup = side.roster->GetMainRosterPlayers();
    MyClub::EquipRules::ApplyBuff(EquipType::Uniform, squad.uniformEffect, lineup);
    MyClub::EquipRules::ApplyBuff(EquipType::Patch, squad.patchEffect, lineup);
    if (auto coach = MyClubHeadCoachKindTBL::GetData(OnRead_A_STAFF_MYCLUB(squad.staff)))
        MyClub::CoachRules::ApplyBuff(*coach, lineup);
    side.teamDeckDatas = OnRead_A_MATCH_TEAMDECK(squad.decks);
    TeamDeckUtility::SetTeamDeck(lineup, side.teamDeckDatas);
}

void OnRead_QUICKMATCH_STAMINA(const std::vector<MATCH_PLAYER>& players, const QuickMatch::Team& side) {
    if (!side.roster) return;
    for (auto& told : players)
        if (auto card = side.roster->FindCard(told.cardUID)) Tire(*card, told);
}

ROOM_LINEUP PackRoomLineup(const PlayerList& players) {
    ROOM_LINEUP lineup;
    for (auto& card : players)
        lineup.cards.push_back({card->cardUID, uint8_t(card->position()), uint8_t(card->slotIndex())});
    return lineup;
}
}  // namespace Net::GProtocol
