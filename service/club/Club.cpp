/*
 * Founds a club and puts together what is asked about it as a whole. The founding handler writes
 * the club row, signs the first cards and ends in LineupChanged; the info handler gathers cards,
 * lists and the parts that other topics add. Those topics join through two lists of callbacks, one
 * for the info packet and one for changes of the lineup, filled by static objects as the program
 * starts. LineupChanged has to run after the cards are saved: it reads the lineup from the store,
 * lets the watchers work on it and records the overall that Overall later gives for players.
 */
#include "service/club/Club.h"

#include "cards/tables/TeamListTBL.h"
#include "cards/teamdeck/TeamDeckRules.h"
#include "cards/utility/StatUtility.h"
#include "facts/club/LineupRules.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/club/MyClubCreateTeamTBL.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "facts/club/coach/CoachRules.h"
#include "facts/club/coach/CoachTables.h"
#include "protocol/packets/LineupPackets.h"
#include "service/club/Cards.h"
#include "service/missions/Missions.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"
#include "service/social/Mail.h"

namespace Service::Club {
namespace {
// A static inside the function is made at the first call, so a Share in another file can register
// during static initialisation, whichever file comes first. A plain global might not exist yet.
auto& Shares() {
    static std::vector<void (*)(Session&, Net::MYCLUB_INFO&)> shares;
    return shares;
}
// Made at the first call like Shares. The language doesn't fix the order between files, so no
// watcher can count on another having run before it.
auto& Watchers() {
    static std::vector<bool (*)(Session&, const PlayerList&)> watchers;
    return watchers;
}

Row<MyClubCreateTeamData> OfferOf(int teamGroupTID) {
    for (auto& offer : MyClubCreateTeamTBL::GetList())
        if (offer.isUse > 0 && offer.teamGroupTID == teamGroupTID) return &offer;
    throw Refusal{E_TEAMUID_IS_INVALID};
}

void SignFirstLineup(Session& player, int teamTID) {
    for (auto& row : MyClubCreateTeamLineupTBL::GetDatas(teamTID)) {
        // Add puts the card into the inventory and gives only a packet; the card is read back by
        // its UID so that its place can be changed and saved.
        auto card = Cards::Find(player, Cards::Add(player, row.cardTID, false).cardUID);
        bool isBench = !card.isPitcher() && row.lineupIndex >= LineupRules::starters;
        card.place = {RosterType::Lineup, row.lineupIndex, isBench ? PlayerPosition::Max : row.position};
        Cards::Save(player, card);
    }
}

const Handler found([](Session& player, const Net::R_MYCLUB_CREATE& asked, Net::A_MYCLUB_CREATE& answer) {
    if (Cards::hasClub(player)) return E_MYCLUB_ALREADY_CREATE;
    auto offer = OfferOf(asked.teamGroupTID);
    // The club row comes first, because a card can't be owned without a club.
    player.store().Run("INSERT INTO club (account, team, cardMax, farmMax) VALUES (?, ?, ?, ?)", player.account,
                       offer->TID, MyClubInventoryTBL::GetData(MyClubInventoryData::inventory)->initCount,
                       MyClubInventoryTBL::GetData(MyClubInventoryData::storage)->initCount);
    SignFirstLineup(player, offer->TID);
    LineupChanged(player);
    if (offer->itemTID) Mail::Send(player, Mail::From::League, offer->itemTID, offer->itemCount);
    Missions::Count(player, MissionType::FoundClub);
    answer.teamGroupTID = asked.teamGroupTID;
    return S_SUCCESS;
});

const Handler tellInfo([](Session& player, const Net::R_MYCLUB_INFO&, Net::A_MYCLUB_INFO& answer) {
    auto club = Info(player);
    if (!club) return E_MYCLUB_NEED_CREATE;
    answer.club = *club;
    return S_SUCCESS;
});

// With what coach and decks add, as in his lineup. Rankings ask for all clubs, and do without their cards.
int OverallOfNeighbour(Store& store, int account) {
    const auto club = Neighbours::ClubOf(store, account);
    PlayerList lineup;
    for (auto& card : club.lineup) lineup.push_back(card.ToPlayer());
    for (auto& member : club.staff) MyClub::CoachRules::ApplyBuff(*MyClubHeadCoachKindTBL::GetData(member.TID), lineup);
    for (auto& deck : club.decks)
        TeamDeck::GiveBonusIfSatisfied(*TeamDeckListTBL::GetData(deck.deckTID), deck.slotNumber, lineup);
    return Manage::Utility::GetAVGOverall(lineup);
}
}  // namespace

Share::Share(void (*add)(Session&, Net::MYCLUB_INFO&)) { Shares().push_back(add); }
LineupWatcher::LineupWatcher(bool (*onChange)(Session&, const PlayerList&)) { Watchers().push_back(onChange); }

Founded Require(Session& player) {
    for (auto [team, invenMax, farmMax] : player.store().Rows<int, int, int>(
             "SELECT team, cardMax, farmMax FROM club WHERE account = ?", player.account))
        return {team, invenMax, farmMax};
    throw Refusal{E_MYCLUB_NEED_CREATE};
}

std::optional<Net::MYCLUB_INFO> Info(Session& player) {
    // Require would refuse here; callers of Info get an empty optional and choose their own
    // answer.
    if (!Cards::hasClub(player)) return {};
    auto founded = Require(player);
    auto team = TeamListTBL::GetData(founded.teamTID);
    Net::MYCLUB_INFO club{.teamGroupTID = uint8_t(team ? team->teamGroupTID : 0),
                          .invenMaxCount = int16_t(founded.invenMax),
                          .storageMaxCount = int16_t(founded.farmMax)};
    for (auto& card : Cards::All(player)) {
        club.cards.push_back(card.ToPacket());
        if (card.place.list == RosterType::Storage) club.storage.push_back(card.uid);
    }
    for (auto& card : Cards::In(player, RosterType::Lineup))
        club.lineup.push_back({card.uid, uint8_t(card.place.position), uint8_t(card.place.slot)});
    // The parts of other topics come last and find cards, farm and lineup already filled in.
    for (auto add : Shares()) add(player, club);
    return club;
}

int Overall(Session& player, int64_t account) {
    if (Neighbours::isOne(account)) return OverallOfNeighbour(player.store(), int(account));
    return player.store().Value<int>("SELECT overall FROM clubStanding WHERE account = ?", account).value_or(0);
}

PlayerList Lineup(Session& player) {
    PlayerList lineup;
    for (auto& card : Cards::In(player, RosterType::Lineup))
        if (PlayerTBL::GetData(card.tid)) lineup.push_back(card.ToPlayer());  // a lost design must not bar the login
    return lineup;
}

bool LineupChanged(Session& player) {
    auto lineup = Lineup(player);
    bool tookOff = false;
    // With |= each watcher runs even when an earlier one has returned true; || would skip the
    // rest, and their bonuses would be missing from the overall below.
    for (auto onChange : Watchers()) tookOff |= onChange(player, lineup);
    // On conflict just the overall is replaced, so the season's columns in the same row stay.
    player.store().Run(
        "INSERT INTO clubStanding (account, overall) VALUES (?, ?) ON CONFLICT DO UPDATE SET overall = "
        "excluded.overall",
        player.account, Manage::Utility::GetAVGOverall(lineup));
    return tookOff;
}
}  // namespace Service::Club
