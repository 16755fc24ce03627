#pragma once
#include <set>

#include "cards/club/MyClubInfo.h"
#include "facts/club/LineupRules.h"
#include "service/account/Wallet.h"
#include "service/club/Cards.h"
#include "service/club/Club.h"
#include "service/shop/Items.h"
#include "tests/club/Club.h"

// All that a player owns, as his game or as the service has it.
struct Ledger {
    struct Entry {
        RosterType list{};
        bool isLock = false;
        std::vector<int> rest;  // its design, its place and all its growth
        bool operator==(const Entry&) const = default;
        friend void PrintTo(const Entry& card, std::ostream* out) {
            *out << NameOf(card.list) << (card.isLock ? " locked " : " ") << testing::PrintToString(card.rest);
        }
    };

    static Ledger OfGame() {
        auto& roster = WithClub::roster();
        Ledger ledger{.sizes = {roster.invenMaxCount(), roster.storageMaxCount()}};
        for (auto& card : roster.GetPlayers()) ledger.Add(*card);
        for (size_t type = 0; type < ledger.money.size(); ++type) ledger.money[type] = WithClub::money(MoneyType(type));
        for (auto& item : ItemManager::Inst().GetItems({})) ledger.items[item->itemUID] = int(item->itemUnit.itemCount);
        return ledger;
    }
    static Ledger OfService(Service::Session& player) {
        auto club = Service::Club::Require(player);
        Ledger ledger{.sizes = {club.invenMax, club.farmMax}};
        for (auto& card : Service::Cards::All(player)) ledger.Add(*card.ToPlayer());
        for (auto& money : Service::Wallet::All(player)) ledger.money.at(size_t(money.moneyType)) = money.value;
        for (auto& item : Service::Items::All(player)) ledger.items[item.uid] = item.count;
        return ledger;
    }

    void Add(PlayerBase& card) {
        auto& made = *card.myClubInfo;
        Entry entry{RosterType(card.rosterNO),
                    card.isLock,
                    {card.cardTID(), made.training.exp, made.training.count, made.enhance.count, made.enhance.point,
                     +card.conditionState(), made.attribute[0].tID, made.attribute[1].tID, made.attribute[2].tID}};
        if (entry.list == RosterType::Lineup) entry.rest.insert(entry.rest.end(), {card.slotIndex(), +card.position()});
        using enum MyClub::PlayerStatus;
        constexpr auto own = Bit32Flag::Of({CardStatus::Table, +Training, +Attribute, +Enhance});
        for (int stat = 0; stat < +PlayerDetailStat::Max; ++stat)
            entry.rest.push_back(card.GetStat(PlayerDetailStat(stat), own));
        EXPECT_TRUE(cards.emplace(card.cardUID, entry).second) << "card " << card.cardUID << " is there twice";
    }
    bool operator==(const Ledger&) const = default;

    std::pair<int, int> sizes;
    std::map<int, Entry> cards;
    std::array<int64_t, 5> money{};
    std::map<int, int> items;
};

inline void ExpectSame(const Ledger& one, const Ledger& other) {
    EXPECT_EQ(one.sizes, other.sizes);
    EXPECT_EQ(one.money, other.money);
    EXPECT_EQ(one.items, other.items);
    ASSERT_EQ(one.cards.size(), other.cards.size());
    for (auto& [uid, card] : one.cards) EXPECT_EQ(card, other.cards.at(uid)) << "card " << uid;
}

inline void ExpectLegalLineup(const Roster& roster) {
    std::set<PlayerPosition> field;
    for (int slot = 0; slot < LineupRules::batters; ++slot) {
        auto card = roster.FindCardByLineupIndex(slot, false);
        ASSERT_TRUE(card) << "batter " << slot;
        EXPECT_EQ(LineupRules::IsStartingPosition(card->position()), slot < LineupRules::starters);
        field.insert(card->position());
    }
    EXPECT_EQ(field.size(), 10u);  // the bench is one more
    for (int slot = 0; slot < LineupRules::pitchers; ++slot) {
        auto card = roster.FindCardByLineupIndex(slot, true);
        ASSERT_TRUE(card) << "pitcher " << slot;
        EXPECT_EQ(card->position(), LineupRules::RoleOf(slot));
    }
    std::set<int> persons;
    for (auto& card : roster.GetNonRosterPlayers(RosterType::Inven)) persons.insert(card->playerTID());
    EXPECT_EQ(std::ssize(persons), 25 + roster.storageCount());
    EXPECT_LE(roster.storageCount(), roster.storageMaxCount());
}

// A club whose game and service can be held against each other.
struct WithLedger : WithClub {
    Ledger Served() { return Ledger::OfService(*server->Find(account())); }
    void ExpectAgreement() {
        ExpectSame(Ledger::OfGame(), Served());
        ExpectLegalLineup(roster());
    }
    // The request that was just sent gets that code, and changes nothing.
    void ExpectRefused(uint16_t answer, Net::ReturnCode code) {
        auto before = Ledger::OfGame();
        EXPECT_EQ(Code(answer), code);
        ExpectSame(before, Served());
        ExpectSame(before, Ledger::OfGame());
    }
    // Designs of persons that the club doesn't have, each of another one.
    std::vector<int> Strangers(bool arePitchers, size_t count) {
        std::set<int> persons;
        for (auto& card : roster().GetPlayers()) persons.insert(card->playerTID());
        std::vector<int> designs;
        for (auto& design : PlayerTBL::GetDatas())
            if (PlayerDefinePositionIdTBL::IsPitcher(design.mainposition) == arePitchers && designs.size() < count &&
                persons.insert(design.playerTID).second)
                designs.push_back(design.cardTID);
        return designs;
    }
};
