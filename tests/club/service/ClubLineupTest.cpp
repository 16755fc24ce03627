#include "facts/club/LineupOptimizer.h"
#include "facts/club/MyClubCreateTeamTBL.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "protocol/club/Lineup.h"
#include "protocol/packets/LineupPackets.h"
#include "tests/club/service/Ledger.h"
#include "tests/net/BytesOf.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
struct ClubFounding : WithLedger {};

struct ClubLineup : WithLedger {
    void SetUp() override {
        WithLedger::SetUp();
        ASSERT_TRUE(Found());
        for (int design : Strangers(false, 12)) batters.push_back(Give(design));
        for (int design : Strangers(true, 2)) pitchers.push_back(Give(design));
        twin = Give(batter(0)->cardTID());
        ASSERT_TRUE(Reload());
    }
    static int B(int slot) { return batter(slot)->cardUID; }
    static int P(int slot) { return pitcher(slot)->cardUID; }
    void Done(uint16_t answer) {
        EXPECT_TRUE(Answered(answer));
        ExpectAgreement();
    }
    LineupOptimizer::Lineup Proposal() {
        LineupOptimizer::Lineup lineup;
        EXPECT_TRUE(
            LineupOptimizer::AllOptimize(lineup, farm, roster().GetPlayers(), roster().GetSubRosterPlayers(), true));
        return lineup;
    }

    std::vector<int> batters, pitchers, farm;
    int twin = 0;  // of the first batter
};
}  // namespace

TEST_F(ClubFounding, EveryOfferedTeamBeginsWithALegalLineup) {
    for (auto& offer : MyClubCreateTeamTBL::GetList()) {
        net.Initialize();
        Forget();
        ASSERT_TRUE(Found(offer.teamGroupTID, "owner" + std::to_string(offer.TID)));
        EXPECT_EQ(club().teamTID, offer.TID);
        EXPECT_EQ(roster().GetPlayers().size(), 25u);
        EXPECT_EQ(store.Value<int>("SELECT overall FROM clubStanding WHERE account = ?", account()),
                  club().mainRosterOverall());
        ExpectAgreement();
    }
}

TEST_F(ClubFounding, HappensOnceAndOnlyAsATeamThatIsOffered) {
    ASSERT_TRUE(Enter());
    OnSend_R_MYCLUB_INFO();
    EXPECT_EQ(Code(A_MYCLUB_INFO::id), E_MYCLUB_NEED_CREATE);
    OnSend_R_MYCLUB_CREATE(99);
    EXPECT_FALSE(Answered(A_MYCLUB_CREATE::id));
    EXPECT_FALSE(club().isCreate());

    OnSend_R_MYCLUB_CREATE(4);
    EXPECT_EQ(Code(A_MYCLUB_CREATE::id), S_SUCCESS);
    OnSend_R_MYCLUB_INFO();
    ASSERT_TRUE(Answered(A_MYCLUB_INFO::id));
    EXPECT_EQ(club().teamGroupTID, 4);
    EXPECT_TRUE(std::ranges::none_of(roster().GetPlayers(), &PlayerBase::isNewCard));
    EXPECT_EQ(Service::Cards::Room(*server->Find(account())), roster().invenMaxCount());  // the lineup takes none
    OnSend_R_MYCLUB_CREATE(5);
    ExpectRefused(A_MYCLUB_CREATE::id, E_MYCLUB_ALREADY_CREATE);
}

TEST_F(ClubLineup, SwapsAreTheSameInGameAndService) {
    int leadOff = B(0);
    auto position = batter(0)->position();
    OnSend_R_MYCLUB_LINEUP_SWAP(leadOff, B(8));
    Done(A_MYCLUB_LINEUP_SWAP::id);
    EXPECT_EQ(B(8), leadOff);
    EXPECT_EQ(batter(8)->position(), position);

    for (auto [first, second] : {std::pair(B(2), B(9)), {B(13), B(4)}, {B(10), B(11)}, {P(0), P(10)}, {P(6), P(5)}}) {
        OnSend_R_MYCLUB_LINEUP_SWAP(first, second);
        Done(A_MYCLUB_LINEUP_SWAP::id);
    }
    OnSend_R_MYCLUB_POSITION_SWAP(B(8), B(3));
    Done(A_MYCLUB_POSITION_SWAP::id);
    EXPECT_EQ(batter(3)->position(), position);

    OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(leadOff, twin);  // a person may take his own place
    Done(A_MYCLUB_LINEUP_REGIST_FROM_INVEN::id);
    EXPECT_EQ(B(8), twin);
    OnSend_R_MYCLUB_FARM_REGIST({pitchers[0]});
    Done(A_MYCLUB_FARM_REGIST::id);
    OnSend_R_MYCLUB_LINEUP_REGIST_FROM_FARM(P(10), pitchers[0]);
    Done(A_MYCLUB_LINEUP_REGIST_FROM_FARM::id);
    EXPECT_EQ(P(10), pitchers[0]);

    auto before = Ledger::OfGame();
    ASSERT_TRUE(Reload());
    ExpectSame(before, Ledger::OfGame());
}

TEST_F(ClubLineup, WhatBreaksItIsRefused) {
    store.Run("INSERT INTO card (account, tid, isTradeable) VALUES (777, ?, 1)", Strangers(false, 1)[0]);
    int foreign = int(store.lastId());

    OnSend_R_MYCLUB_LINEUP_SWAP(B(0), P(0));
    ExpectRefused(A_MYCLUB_LINEUP_SWAP::id, E_MYCLUB_INVALID_LINEUP_SWAP);
    OnSend_R_MYCLUB_LINEUP_SWAP(B(0), batters[0]);
    ExpectRefused(A_MYCLUB_LINEUP_SWAP::id, E_MYCLUB_NOT_EXISTS_LINEUP);
    OnSend_R_MYCLUB_POSITION_SWAP(P(0), P(10));
    ExpectRefused(A_MYCLUB_POSITION_SWAP::id, E_MYCLUB_NOT_CHANGE_PITCHER);
    OnSend_R_MYCLUB_POSITION_SWAP(B(0), B(9));
    ExpectRefused(A_MYCLUB_POSITION_SWAP::id, E_MYCLUB_NOT_CHANGE_SUBBATTER);
    for (auto [incoming, code] : {std::pair(twin, E_MYCLUB_DUPLICATED_PLAYER_PID),
                                  {foreign, E_CARD_INVALID_CARDUID},
                                  {B(2), E_MYCLUB_EXISTS_LINEUP},
                                  {pitchers[0], E_MYCLUB_INVALID_LINEUP_SWAP}}) {
        OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(B(1), incoming);
        ExpectRefused(A_MYCLUB_LINEUP_REGIST_FROM_INVEN::id, code);
    }
    OnSend_R_MYCLUB_LINEUP_REGIST_FROM_FARM(B(1), batters[0]);
    ExpectRefused(A_MYCLUB_LINEUP_REGIST_FROM_FARM::id, E_MYCLUB_NOT_FOUND_CARD_FROM_FARM);
}

TEST_F(ClubLineup, FarmMovesAreAllOrNothing) {
    for (auto [cards, code] : {std::pair(batters, E_MYCLUB_OVERFLOW_FARM),
                               {{batters[0], twin}, E_MYCLUB_DUPLICATED_PLAYER_PID},
                               {{batters[0], batters[0]}, E_CARD_DUPLICATED_CARDUID},
                               {{batters[0], B(0)}, E_MYCLUB_EXISTS_LINEUP}}) {
        OnSend_R_MYCLUB_FARM_REGIST(cards);
        ExpectRefused(A_MYCLUB_FARM_REGIST::id, code);
    }
    OnSend_R_MYCLUB_FARM_REGIST({batters[0], batters[1]});
    Done(A_MYCLUB_FARM_REGIST::id);

    store.Run("UPDATE club SET cardMax = ?", roster().invenCount() + 1);
    ASSERT_TRUE(Reload());
    OnSend_R_MYCLUB_FARM_REGIST_CANCEL({batters[0], batters[1]});
    ExpectRefused(A_MYCLUB_FARM_REGIST_CANCEL::id, E_MYCLUB_CARDSIZE_IS_OVERFLOW);
    OnSend_R_MYCLUB_FARM_REGIST_CANCEL({batters[1]});
    Done(A_MYCLUB_FARM_REGIST_CANCEL::id);
    EXPECT_EQ(roster().storageCount(), 1);
}

TEST_F(ClubLineup, PlacesArePaidOnceAndEndAtTheLimit) {
    auto offer = MyClubInventoryTBL::GetData(MyClubInventoryData::storage);
    SetMoney(offer->moneyType, 100 * offer->moneyValue);
    OnSend_R_MYCLUB_FARM_EXTEND(offer->initCount);
    Done(A_MYCLUB_FARM_EXTEND::id);
    EXPECT_EQ(money(offer->moneyType), 99 * offer->moneyValue);
    OnSend_R_MYCLUB_FARM_EXTEND(offer->initCount);
    ExpectRefused(A_MYCLUB_FARM_EXTEND::id, E_MYCLUB_NOT_SAME_SIZE);

    do OnSend_R_MYCLUB_FARM_EXTEND(roster().storageMaxCount());
    while (Answered(A_MYCLUB_FARM_EXTEND::id));
    EXPECT_EQ(Last(A_MYCLUB_FARM_EXTEND::id), E_MYCLUB_IS_MAX_FARMSIZE);
    EXPECT_EQ(roster().storageMaxCount(), offer->maxCount);
}

TEST_F(ClubLineup, TheOptimisersProposalIsTakenAndAForgedOneIsNot) {
    OnSend_R_MYCLUB_FARM_REGIST({batters[0], batters[1], pitchers[0]});
    Done(A_MYCLUB_FARM_REGIST::id);
    using Lineup = LineupOptimizer::Lineup;
    std::function<void(Lineup&)> forgeries[] = {
        [](Lineup& lineup) { lineup.pop_back(); },
        [](Lineup& lineup) { lineup[0].position = lineup[1].position; },
        [](Lineup& lineup) { lineup[0].lineupIndex = 1; },
        [](Lineup& lineup) { lineup[0].playerBase = lineup[1].playerBase; },
        [](Lineup& lineup) { lineup[13].lineupIndex = 14; },
        [](Lineup& lineup) { lineup[14].position = PlayerPosition::CP; },
        [](Lineup& lineup) { std::swap(lineup[0].playerBase, lineup[14].playerBase); },
        [&](Lineup& lineup) { farm.push_back(lineup[0].cardUID()); },
        [&](Lineup&) {
            farm.insert(farm.end(), {twin, B(0)});
        }};
    for (auto& forge : forgeries) {
        auto lineup = Proposal();
        forge(lineup);
        auto before = Served();
        OnSend_R_MYCLUB_LINEUP_AUTOSETTING(lineup, farm);
        EXPECT_FALSE(Answered(A_MYCLUB_LINEUP_AUTOSETTING::id)) << &forge - forgeries;
        ExpectSame(before, Served());
    }
    auto lineup = Proposal();
    EXPECT_TRUE(LineupOptimizer::CheckingOptimize(lineup, roster().GetMainRosterPlayers()));
    OnSend_R_MYCLUB_LINEUP_AUTOSETTING(lineup, farm);
    Done(A_MYCLUB_LINEUP_AUTOSETTING::id);
    EXPECT_FALSE(LineupOptimizer::CheckingOptimize(Proposal(), roster().GetMainRosterPlayers()));
}

TEST_F(ClubLineup, AnAnswerThatDisagreesWithTheRosterHasAClientCode) {
    auto codeOf = [](Net::LINEUP_PLACE first, Net::LINEUP_PLACE second) {
        const Bytes bytes = BytesOf(Net::LINEUP_SWAPPED{first, second}, 0);
        PacketRead packet(bytes, A_MYCLUB_LINEUP_SWAP::id, +SERVER_TYPE::GSERVER);
        Net::LostDecks lost;
        return OnRecv_A_MYCLUB_LINEUP_SWAP(packet, lost).client();
    };
    EXPECT_EQ(codeOf({B(0), 1}, {B(1), 0}), 0);
    EXPECT_EQ(codeOf({B(0), 1}, {twin, 0}), 1);
    EXPECT_EQ(codeOf({B(0), 5}, {B(1), 5}), 3);
    EXPECT_EQ(codeOf({B(0), 1}, {B(1), 5}), 4);
}
