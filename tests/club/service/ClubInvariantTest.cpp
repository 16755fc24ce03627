/*
 * Plays an owner who sends random and partly improper requests, and checks that the books balance
 * after each. Wishes() pairs a request with its answer and with the Deal it should strike, and
 * ExpectFair compares the ledgers before and after with that Deal. The first test also expects a
 * refusal to change nothing, while the second kills the service shortly after each request and
 * accepts the old state or a fair new one. All choices come from one seeded Random, so an added
 * draw or wish shifts every later one.
 */
#include "cards/growth/GrowthRules.h"
#include "cards/growth/UpgradeTables.h"
#include "facts/club/BuffManager.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/coach/CoachTables.h"
#include "facts/club/equipment/TeamOption.h"
#include "net/Packet.h"
#include "net/Request.h"
#include "protocol/club/Cards.h"
#include "protocol/club/Lineup.h"
#include "protocol/club/Recruit.h"
#include "protocol/club/Staff.h"
#include "protocol/club/TeamDecks.h"
#include "protocol/packets/CardPackets.h"
#include "protocol/packets/RecruitPackets.h"
#include "protocol/packets/StaffPackets.h"
#include "protocol/packets/TeamDeckPackets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "tests/club/ServiceProcess.h"
#include "tests/club/service/Ledger.h"
#include "tests/protocol/Told.h"

using namespace Net::GProtocol;
using namespace Net;

namespace {
// An owner who asks for anything at all, mostly for what could be granted.
struct ClubInvariants : WithLedger {
    // Tells ExpectFair what a granted request must move. A wish under the wrong deal fails as soon
    // as it is granted.
    enum class Deal {
        Free,      // no money and no item moves
        Paid,      // nothing changes without a payment
        Material,  // paid, and cards go
        Signing,   // paid, and a card comes
        Gift,      // a card comes
        Sale,      // cards go, and points come
        Mixed      // free at times
    };
    // send draws its arguments at the moment it is called, so the same wish asks for something
    // else each time. Many of them hold the fixture's address and must not outlive it.
    struct Wish {
        uint16_t answer;
        Deal deal;
        std::function<void()> send;
    };

    void SetUp() override {
        WithLedger::SetUp();
        ASSERT_TRUE(Found());
        // A card of another account, which requests name now and then. The first test checks at
        // its end that none of them has touched it.
        store.Run("INSERT INTO card (account, tid, isTradeable) VALUES (777, ?, 1)", batter(0)->cardTID());
        foreignUID = int(store.lastId());
        for (int itemTID : {11, 12, 13, 16, 17}) GiveItem(itemTID, 300);
        // Takes off the time of day: at 15:20 the clock goes back 15 hours and 20 minutes to
        // midnight, which leaves a whole day ahead.
        Clock::SetUtcNow(Clock::UtcNow() - (Clock::Now() - Clock::Now().date()));  // no day ends by itself
        Restock();
    }
    // Fills the inventory and sets the balances again, so that requests which use something up can
    // still be granted late in the run. It writes to the store, hence the Reload at its end.
    void Restock() {
        auto designs = PlayerTBL::GetDatas();
        // Each round gives three cards: a random design, a second copy of it as material for an
        // enhancement, and one with the design of a man in the main roster. An empty inventory
        // takes 12 rounds to reach 36.
        for (int count = roster().invenCount(); count < 36; count += 3) {
            auto* design = &Any(designs);
            // As the count grows by 3, it is a multiple of 4 in every fourth round: 0, 12 and 24
            // from an empty inventory. Those rounds look for a design that can be upgraded and
            // give the first card 99 trainings, so that upgrades and resets find a candidate.
            while (count % 4 == 0 && MyClub::Growth::UpgradeOutcomes(*design, MyClubPromoteData::normal).empty())
                design = &Any(designs);
            store.Run("UPDATE card SET trainings = ? WHERE uid = ?", count % 4 ? 0 : 99, Give(design->cardTID));
            Give(design->cardTID);
            Give(Any(roster().GetMainRosterPlayers())->cardTID());
        }
        for (auto& item : ItemTBL::GetDatas())
            if (item.itemEffectType == ItemEffectType::Uniform || item.itemEffectType == ItemEffectType::UniformPatch)
                if (chance.Chance(0.2f)) GiveItem(item.TID, 48);
        // About one balance in five is nearly empty, so that requests are also refused for want of
        // money.
        for (auto type : {MoneyType::Gold, MoneyType::Cash, MoneyType::MyClubTP, MoneyType::MyClubSP})
            SetMoney(type, chance.Chance(0.2f) ? 50 : 200'000);
        ASSERT_TRUE(Reload());
    }

    // Returns what list[0] does, usually a reference. From a temporary list it lasts only until
    // the end of the full expression, so the caller has to use or copy it there. The list must not
    // be empty.
    template <class List>
    auto Any(const List& list) -> decltype(list[0]) {
        return list[size_t(chance.Int(0, int(list.size())))];
    }
    // Each call draws anew, so the chances add up within a request: with three of them, 1 - 0.92 *
    // 0.92 * 0.92 or about 22 percent have at least one improper value.
    bool isHostile() { return chance.Chance(0.08f); }
    // The -1 matters most where the caller casts to uint8_t, as it arrives there as 255.
    int Number(int proper) { return isHostile() ? chance.Int(-1, 30) : proper; }

    // An improper pick is no card at all, the foreign one or a guessed uid. Otherwise it comes
    // from the list asked for, or from the whole roster if that list is empty or a second draw is
    // hostile.
    int Card(RosterType list) {
        if (isHostile()) return Any(std::array{0, -1, foreignUID, chance.Int(1, 200)});
        auto cards = roster().GetPlayers(list);
        return Any(cards.empty() || isHostile() ? roster().GetPlayers() : cards)->cardUID;
    }
    // Empty only in a hostile case. The uids are drawn one by one, so the same card can be named
    // twice, which the service has to notice.
    LongList<int32_t> Cards(RosterType list) {
        LongList<int32_t> uids(size_t(chance.Int(isHostile() ? 0 : 1, 3)));
        for (int& uid : uids) uid = Card(list);
        return uids;
    }
    // Falls back on a card of the inventory if nobody suits, so the request is still sent and most
    // likely refused.
    int CardThat(const PlayerFilter& suits) {
        auto cards = roster().GetPlayers(suits);
        return cards.empty() || isHostile() ? Card(RosterType::Inven) : Any(cards)->cardUID;
    }
    // Without a fitting item it sends a small number, which may or may not be the uid of some
    // item.
    int Item(ItemEffectType effect) {
        auto items = ItemManager::Inst().GetItems({.type = isHostile() ? ItemEffectType::None : effect});
        return items.empty() || isHostile() ? chance.Int(0, 40) : Any(items)->itemUID;
    }

    // Starts from the optimizer's own proposal and then disturbs a single entry, since a line-up
    // drawn wholly at random would hardly ever be granted. The proposal must have an entry at each
    // index drawn, as at() throws otherwise.
    void Optimize() {
        LineupOptimizer::Lineup lineup;
        std::vector<int> farm;
        LineupOptimizer::AllOptimize(lineup, farm, roster().GetPlayers(), roster().GetSubRosterPlayers(), true);
        auto& entry = lineup.at(size_t(chance.Int(0, 25)));
        if (chance.Chance(0.2f)) entry.playerBase = Any(roster().GetPlayers());
        entry.lineupIndex = Number(entry.lineupIndex);
        entry.position = PlayerPosition(Number(+entry.position));
        if (isHostile()) farm = Cards(RosterType::Inven);
        OnSend_R_MYCLUB_LINEUP_AUTOSETTING(lineup, farm);
    }
    void Train() {
        int uid = CardThat([](auto& card) { return card.myClubInfo->isAbleTraining(); });
        bool isRandom = chance.Chance(0.5f);
        int stat = isRandom ? +PlayerStat::Max : chance.Int(0, +PlayerStat::Max);
        // Counts on two details in a row for each stat, so stat 3 goes with detail 6. Max leaves
        // the detail open.
        int detail = isRandom || chance.Chance(0.5f) ? +PlayerDetailStat::Max : 2 * stat;
        Request(Net::R_MYCLUB_CARD_TRAINING{uid, uint8_t(Number(isRandom ? 1 : 2)), uint8_t(Number(stat)),
                                            uint8_t(Number(detail))});
    }
    void Enhance() {
        // The material comes first, as the card to enhance has to match its design. If its uid
        // leads to no card, the filter suits nobody, CardThat falls back and the foreign card is
        // offered as material.
        auto material = roster().FindCard(Card(RosterType::Inven));
        int uid = CardThat([&](auto& card) {
            return material && card.cardTID() == material->cardTID() && card.cardUID != material->cardUID;
        });
        Request(Net::R_MYCLUB_CARD_ENHANCE{uid, material ? material->cardUID : foreignUID,
                                           uint8_t(Number(chance.Int(0, 5) % 3)),
                                           Item(ItemEffectType::EnhanceProtect)});
    }
    // Mostly picks among fulfilled decks. Each of the others gets in with a chance of one in 200,
    // so that unfulfilled ones are asked for too.
    int Deck() {
        std::vector<int> satisfied;
        for (auto& deck : BuffManager::Decks().storage.items)
            if (deck.isSatisfied || chance.Chance(0.005f)) satisfied.push_back(deck.TID());
        return Number(satisfied.empty() ? 0 : Any(satisfied));
    }
    int Slot() { return Number(chance.Int(1, 4)); }
    int Grade() { return Number(chance.Int(1, 4)); }
    // Picks a row that fits the coach's present step, and for a contract his grade as well. A type
    // named twice is twice as likely. If no row fits, or in a hostile case, any row of the table
    // will do.
    int CoachCost(std::array<MyClub::RecruitType, 3> types) {
        auto& coach = club().teamOption->headCoach;
        auto type = Any(types);
        int grade = type == MyClub::RecruitType::Contract && coach.coachInfo ? coach.coachInfo->grade : 0;
        auto costs = MyClubHeadCoachCostTBL::GetNextStepDatas(type, coach.GetRecruitStep(type), grade);
        return costs.empty() || isHostile() ? Any(MyClubHeadCoachCostTBL::GetDatas()).TID : Any(costs)->TID;
    }

    std::vector<Wish> Wishes() {
        using enum RosterType;
        using enum Deal;
        using Hire = MyClub::RecruitType;
        // Both filters are locals, so the lambdas that use them capture by copy: they run long
        // after this method has returned.
        auto isTrained = [](auto& card) { return card.myClubInfo->training.count > 0; };
        auto isGrown = [](auto& card) { return card.myClubInfo->isAbleUpgrade(); };
        return {
            {A_MYCLUB_LINEUP_SWAP::id, Free, [this] { OnSend_R_MYCLUB_LINEUP_SWAP(Card(Lineup), Card(Lineup)); }},
            {A_MYCLUB_POSITION_SWAP::id, Free, [this] { OnSend_R_MYCLUB_POSITION_SWAP(Card(Lineup), Card(Lineup)); }},
            {A_MYCLUB_LINEUP_REGIST_FROM_INVEN::id, Free,
             [this] { OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(Card(Lineup), Card(Inven)); }},
            {A_MYCLUB_LINEUP_REGIST_FROM_FARM::id, Free,
             [this] { OnSend_R_MYCLUB_LINEUP_REGIST_FROM_FARM(Card(Lineup), Card(Storage)); }},
            {A_MYCLUB_LINEUP_AUTOSETTING::id, Free, [this] { Optimize(); }},
            {A_MYCLUB_FARM_REGIST::id, Free, [this] { OnSend_R_MYCLUB_FARM_REGIST(Cards(Inven)); }},
            {A_MYCLUB_FARM_REGIST_CANCEL::id, Free, [this] { OnSend_R_MYCLUB_FARM_REGIST_CANCEL(Cards(Storage)); }},
            {A_MYCLUB_FARM_EXTEND::id, Paid,
             [this] { OnSend_R_MYCLUB_FARM_EXTEND(Number(roster().storageMaxCount())); }},
            {A_MYCLUB_INVENTORY_EXTEND::id, Paid,
             [this] { OnSend_R_MYCLUB_INVENTORY_EXTEND(Number(roster().invenMaxCount())); }},
            {A_MYCLUB_CARD_LOCK::id, Free, [this] { OnSend_R_MYCLUB_CARD_LOCK(chance.Chance(0.3f), Cards(Inven)); }},
            {A_MYCLUB_CARD_EXPUP::id, Paid, [this] { OnSend_R_MYCLUB_CARD_EXPUP(Card(Lineup)); }},
            {A_MYCLUB_CARD_TRAINING::id, Mixed, [this] { Train(); }},
            {A_MYCLUB_CARD_TRAINING_RESET::id, Paid,
             [=, this] {
                 Request(Net::R_MYCLUB_CARD_TRAINING_RESET{CardThat(isTrained), Item(ItemEffectType::TrainingReset)});
             }},
            {A_MYCLUB_CARD_SKILL_LEVELUP::id, Paid,
             [this] {
                 Request(Net::R_MYCLUB_CARD_SKILL_LEVELUP{Card(Lineup), uint8_t(Number(0))});
             }},
            {A_MYCLUB_CARD_UPGRADE::id, Paid,
             [=, this] {
                 Request(Net::R_MYCLUB_CARD_UPGRADE{CardThat(isGrown), uint8_t(Number(1))});
             }},
            {A_MYCLUB_CARD_CONDITION_RECOVERY::id, Paid,
             [this] {
                 Request(Net::R_MYCLUB_CARD_CONDITION_RECOVERY{Item(ItemEffectType::Condition), Number(8),
                                                               uint8_t(Number(chance.Int(3, 5))), Cards(Lineup)});
             }},
            {A_MYCLUB_CARD_ENHANCE::id, Material, [this] { Enhance(); }},
            {A_MYCLUB_CARD_CHANGE_TRAINING::id, Sale,
             [this] { Request(Net::R_MYCLUB_CARD_CHANGE_TRAINING{Cards(Inven)}); }},
            {A_MYCLUB_CARD_CHANGE_SKILLPOINT::id, Sale,
             [this] { Request(Net::R_MYCLUB_CARD_CHANGE_SKILLPOINT{Cards(Inven)}); }},
            {A_MYCLUB_TEAMDECK_EQUIP::id, Free, [this] { OnSend_R_MYCLUB_TEAMDECK_EQUIP(Slot(), Deck()); }},
            {A_MYCLUB_TEAMDECK_UNEQUIP::id, Free, [this] { OnSend_R_MYCLUB_TEAMDECK_UNEQUIP(Slot()); }},
            {A_MYCLUB_TEAMDECK_SLOT_EXTEND::id, Paid, [this] { OnSend_R_MYCLUB_TEAMDECK_SLOT_EXTEND(Slot()); }},
            {A_MYCLUB_FARM_COACH_RECRUIT::id, Paid, [this] { OnSend_R_MYCLUB_FARM_COACH_RECRUIT(Grade()); }},
            {A_MYCLUB_SCOUTER_RECRUIT::id, Paid, [this] { OnSend_R_MYCLUB_SCOUTER_RECRUIT(Grade()); }},
            {A_MYCLUB_TRAINER_RECRUIT::id, Paid, [this] { OnSend_R_MYCLUB_TRAINER_COACH_RECRUIT(Grade()); }},
            {A_MYCLUB_HEADCOACH_RECRUIT::id, Mixed,
             [this] {
                 OnSend_R_MYCLUB_HEADCOACH_RECRUIT(CoachCost({Hire::Recruit, Hire::Change, Hire::RecruitTicket}),
                                                   Item(ItemEffectType::RecruitTicket));
             }},
            {A_MYCLUB_HEADCOACH_RECRUIT_DECIDE::id, Free,
             [this] { OnSend_R_MYCLUB_HEADCOACH_RECRUIT_DECIDE(chance.Chance(0.3f), Number(1), Number(1)); }},
            {A_MYCLUB_HEADCOACH_RERECRUIT::id, Paid,
             [this] {
                 // Contract stands here twice, so two of three renewals are asked for without a
                 // ticket.
                 OnSend_R_MYCLUB_HEADCOACH_RENEWAL(CoachCost({Hire::Contract, Hire::Contract, Hire::ContractTicket}),
                                                   Item(ItemEffectType::RecontractTicket));
             }},
            {A_MYCLUB_UNIFORM_EQUIP::id, Mixed,
             [this] { OnSend_R_MYCLUB_UNIFORM_EQUIP(Item(ItemEffectType::Uniform)); }},
            {A_MYCLUB_PATCH_EQUIP::id, Mixed,
             [this] { OnSend_R_MYCLUB_PATCH_EQUIP(Item(ItemEffectType::UniformPatch)); }},
            {A_MYCLUB_SCOUT_SLOTEXTEND::id, Paid, [this] { OnSend_R_MYCLUB_SCOUT_SLOTEXTEND(chance.Int(2, 7)); }},
            {A_MYCLUB_SCOUT_RECRUIT::id, Signing, [this] { OnSend_R_MYCLUB_SCOUT_RECRUIT(Slot()); }},
            {A_MYCLUB_COMBINATE::id, Material,
             [this] {
                 Request(R_MYCLUB_COMBINATE{{Card(Inven), Card(Inven), Card(Inven)}, uint8_t(chance.Int(0, 4))});
             }},
            {A_MYCLUB_COMBINATE_RETRY::id, Paid, [] { Request(R_MYCLUB_COMBINATE_RETRY{}); }},
            {A_MYCLUB_COMBINATE_RECRUIT::id, Gift, OnSend_R_MYCLUB_COMBINATE_RECRUIT},
            {A_MYCLUB_UNIFORM_UNEQUIP::id, Mixed, OnSend_R_MYCLUB_UNIFORM_UNEQUIP},
            {A_MYCLUB_PATCH_UNEQUIP::id, Mixed, OnSend_R_MYCLUB_PATCH_UNEQUIP},
        };
    }

    // He has the whole result, and nothing has appeared or gone beside it.
    static void ExpectFair(const Ledger& before, const Ledger& after, Deal deal) {
        // Only unlocked cards of the inventory may go, whatever the deal. The line-up, the farm
        // and locked cards have to survive every request.
        int gone = 0;
        for (auto& [uid, card] : before.cards) {
            if (after.cards.contains(uid)) continue;
            ++gone;
            EXPECT_TRUE(card.list == RosterType::Inven && !card.isLock) << "card " << uid;
        }
        const bool comes = deal == Deal::Signing || deal == Deal::Gift;
        // comes counts as 0 or 1. With 80 cards before, a signing leaves 81 and an enhancement
        // that uses up one copy leaves 79.
        EXPECT_EQ(std::ssize(after.cards), std::ssize(before.cards) - gone + comes);
        EXPECT_EQ(gone > 0, deal == Deal::Material || deal == Deal::Sale);

        // Any difference in the items counts as payment here, because the next loop rules out a
        // gain. An item that was not there before makes at() throw, which fails the test too.
        bool hasPaid = before.items != after.items, hasEarned = false;
        for (auto& [uid, count] : after.items) EXPECT_LE(count, before.items.at(uid));
        for (size_t type = 0; type < after.money.size(); ++type) {
            hasPaid |= after.money[type] < before.money[type];
            hasEarned |= after.money[type] > before.money[type];
        }
        EXPECT_EQ(hasEarned, deal == Deal::Sale);
        // A mixed deal may cost something or nothing, so only the payment is left open. The checks
        // on cards and earnings above still hold for it.
        if (deal == Deal::Mixed) return;
        EXPECT_EQ(hasPaid, deal == Deal::Paid || deal == Deal::Material || deal == Deal::Signing);
    }

    void ExpectFulfilledDecks() {
        // Multisets, so that a deck in force twice does not pass for one. The query skips slots
        // without a deck.
        std::multiset<int> inForce, stored;
        for (auto& deck : BuffManager::Decks().storage.items)
            if (deck.isEquip() && deck.isSatisfied) inForce.insert(deck.TID());
        for (auto [deckTID] : store.Rows<int>("SELECT deck FROM deckSlot WHERE deck")) stored.insert(deckTID);
        EXPECT_EQ(inForce, stored);
    }

    // With all that team and staff add.
    static std::map<int, int> Ratings() {
        // One sum over all detail stats for each card, used to show that the values kept up to
        // date during play equal those built anew by a Reload.
        std::map<int, int> ratings;
        for (auto& card : roster().GetPlayers())
            for (int stat = 0; stat < +PlayerDetailStat::Max; ++stat)
                ratings[card->cardUID] += card->GetStat(PlayerDetailStat(stat));
        return ratings;
    }

    Random chance{2024, "owner"};
    int foreignUID = 0;
};
}  // namespace

TEST_F(ClubInvariants, HoldThroughThousandsOfRequests) {
    auto wishes = Wishes();
    // Remembers for each answer whether it has been a grant, a refusal or both. The check after
    // the loop demands both, since a wish that is always refused would test nothing but refusals.
    std::map<uint16_t, std::set<bool>> outcomes;
    auto before = Ledger::OfGame();
    // Stops at the first failing turn, as later ones would only compare with books that are
    // already wrong. For 37 wishes, 3000 turns mean about 80 tries each.
    for (int turn = 1; turn <= 3000 && !HasFailure(); ++turn) {
        auto& wish = Any(wishes);
        SCOPED_TRACE(testing::Message() << "turn " << turn << ", " << Net::NameOfId(wish.answer));
        wish.send();
        bool isGranted = Answered(wish.answer);
        if (isGranted) Frames(4);  // for what follows the answer
        // Two signs of success that have to agree: the answer as received and the last code noted
        // for it.
        EXPECT_EQ(isGranted, Last(wish.answer) == Net::ReturnCode::S_SUCCESS);
        EXPECT_NE(Last(wish.answer), Net::ReturnCode::E_SYSTEM_ERROR);
        outcomes[wish.answer].insert(isGranted);
        Told();

        auto after = Served();
        ExpectSame(Ledger::OfGame(), after);
        ExpectLegalLineup(roster());
        ExpectFulfilledDecks();
        EXPECT_EQ(store.Value<int>("SELECT overall FROM clubStanding"), club().mainRosterOverall());
        if (isGranted)
            ExpectFair(before, after, wish.deal);
        else
            ExpectSame(before, after);
        before = after;
        // The costly part comes only every hundredth turn.
        if (turn % 100) continue;

        // Taken before the date moves, so that nothing but the Reload lies between the two sets of
        // ratings.
        auto ratings = Ratings();
        ASSERT_TRUE(Reload());
        EXPECT_EQ(ratings, Ratings());
        Clock::MoveDate(TimeSpan::FromDays(chance.Int(0, 10)));
        Restock();
        // The new date and the restocking change the books without any request. With the old
        // ledger the next turn would be blamed for it.
        before = Ledger::OfGame();
    }
    for (auto& wish : wishes) EXPECT_EQ(outcomes[wish.answer].size(), 2u) << Net::NameOfId(wish.answer);
    // Four columns in one sum: the foreign card must still be in list 0, unlocked, without
    // experience and at level 0.
    EXPECT_EQ(store.Value<int>("SELECT list + isLock + exp + enhance FROM card WHERE uid = ?", foreignUID), 0);
}

TEST_F(ClubInvariants, HoldWhenTheServiceIsKilledInBetween) {
    ServiceProcess service(*this);
    ASSERT_TRUE(service.Start());

    auto wishes = Wishes();
    int changes = 0;
    // Two rounds in fixed order, so each wish meets a kill twice.
    for (int turn = 0; turn < 2 * std::ssize(wishes) && !HasFailure(); ++turn) {
        auto& wish = wishes[size_t(turn) % wishes.size()];
        SCOPED_TRACE(Net::NameOfId(wish.answer));
        auto before = Ledger::OfGame();
        wish.send();
        Frames(1);
        // The product of two draws is often zero and otherwise at most a few hundredths of a
        // second. The kill can thus fall before, during or after the work on the request.
        usleep(useconds_t(chance.Int(0, 3) * chance.Int(0, 10'000)));
        service.Kill();
        ASSERT_TRUE(service.Start());

        // Read only after the restart, when the game has to live with what the service had stored.
        auto after = Ledger::OfGame();
        ExpectLegalLineup(roster());
        // No change is a proper outcome: the request was refused or never got far enough. Once
        // something has changed, ExpectFair demands the whole deal, so a payment without its
        // result fails.
        if (after == before) continue;
        ExpectFair(before, after, wish.deal);
        ++changes;
    }
    // Shows that some requests did get through, as otherwise kills that always came too early
    // would let the test pass without checking a single deal.
    EXPECT_GT(changes, 0);
}
