#include "cards/PlayerFactory.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/market/trade/TradeOdds.h"
#include "facts/market/trade/TradeTables.h"
#include "net/Request.h"
#include "protocol/club/Cards.h"
#include "protocol/club/Recruit.h"
#include "protocol/packets/RecruitPackets.h"
#include "tests/cards/Designs.h"
#include "tests/club/Club.h"

namespace {
using namespace Net::GProtocol;
using namespace MyClub::Utility;
using namespace Net;
using enum Net::ReturnCode;
using MyClub::TradeChance, MyClub::TradeOdds;

constexpr int certain = 100'000'000;

int Sum(const TradeOdds& odds) {
    int sum = 0;
    for (auto& chance : odds) sum += chance.prob;
    return sum;
}

struct TradeOddsShown : WithClub {
    // Three copies of a card in a league that has only these kinds of cards.
    static PlayerList Copies(int kind, std::set<int> kindsOfLeague) {
        PlayerTBL::Inst().Initialize();
        KeepDesigns([&](auto& design) { return kindsOfLeague.contains(design.cardKindTID); });
        auto design = std::ranges::find(PlayerTBL::GetDatas(), kind, &PlayerData::cardKindTID);
        return PlayerList(3, PlayerFactory::BuildNewCard(design->cardTID));
    }
};

struct Trades : WithClub {
    static constexpr int64_t gold = 100'000;

    void SetUp() override {
        WithClub::SetUp();
        ASSERT_TRUE(Found());
        SetMoney(MoneyType::Gold, gold);
        SetMoney(MoneyType::Cash, 100);
        for (int i = 0; i < 4; ++i) spare.push_back(Give(PlayerTBL::GetDatas()[size_t(i) * 40].cardTID));
        ASSERT_TRUE(Reload());
    }
    Net::ReturnCode Trade(const std::vector<int>& cards, int option = 0) {
        Net::Ask<A_MYCLUB_COMBINATE>(R_MYCLUB_COMBINATE{cards, uint8_t(option)}, [this](auto& told) { traded = told; });
        return Code(A_MYCLUB_COMBINATE::id);
    }
    Net::ReturnCode Take() {
        OnSend_R_MYCLUB_COMBINATE_RECRUIT();
        return Code(A_MYCLUB_COMBINATE_RECRUIT::id);
    }
    Net::ReturnCode Again() {
        Net::Ask<A_MYCLUB_COMBINATE_RETRY>(R_MYCLUB_COMBINATE_RETRY{},
                                           [this](auto& told) { traded.cardTID = told.cardTID; });
        return Code(A_MYCLUB_COMBINATE_RETRY::id);
    }
    A_MYCLUB_COMBINATE_INFO Waiting() {
        A_MYCLUB_COMBINATE_INFO waiting;
        Net::Ask<A_MYCLUB_COMBINATE_INFO>(R_MYCLUB_COMBINATE_INFO{}, [&](auto& told) { waiting = told; });
        EXPECT_TRUE(Answered(A_MYCLUB_COMBINATE_INFO::id));
        return waiting;
    }
    std::vector<int> Three() const { return {spare[0], spare[1], spare[2]}; }

    std::vector<int> spare;
    A_MYCLUB_COMBINATE traded;
};
}  // namespace

TEST_F(TradeOddsShown, AreWholeForEveryTrade) {
    int next = 1;
    for (auto& row : MyClubCombinatePlayerKindProbTBL::GetDatas()) {
        if (row.maxPoint < next) continue;
        EXPECT_EQ(row.minPoint, next) << "no trade falls between two ranges";
        for (int point : {row.minPoint, row.maxPoint}) {
            auto classes = GetNormalTradeClassProb(point);
            EXPECT_EQ(Sum(classes), certain);
            for (auto& each : classes) EXPECT_EQ(Sum(GetNormalTradeKindProb(point, each.TID)), each.prob);
        }
        next = row.maxPoint + 1;
    }
    EXPECT_TRUE(GetNormalTradeClassProb(0).empty());
    for (auto& option : MyClubCombinationOptionTBL::GetDatas())
        EXPECT_EQ(option.moneyType, GetTradeMoneyType()) << "one price in one currency";
}

TEST_F(TradeOddsShown, OfThreeCopiesAreThoseOfTheCardsThatThePlayerHad) {
    constexpr int slate = 3, brass = 5, lights = 6, standout = 201, award = 202;
    auto odds = [](const PlayerList& cards) {
        std::map<int, int> percent;
        for (auto& each : GetSpecialTradeClassProb(cards))
            for (auto& kind : GetSpecialTradeKindProb(cards, each.TID)) percent[kind.TID] = kind.prob / 1'000'000;
        return percent;
    };
    EXPECT_EQ(odds(Copies(slate, {slate, brass, lights})), (std::map{std::pair(slate, 65), {brass, 25}, {lights, 10}}));
    EXPECT_EQ(odds(Copies(slate, {slate, brass})), (std::map{std::pair(slate, 75), {brass, 25}}));
    EXPECT_EQ(odds(Copies(slate, {slate, lights})), (std::map{std::pair(slate, 90), {lights, 10}}));
    auto classes = GetSpecialTradeClassProb(Copies(slate, {slate, brass}));
    ASSERT_EQ(classes.size(), 2u);
    EXPECT_EQ(classes[0].TID, standout);
    EXPECT_EQ(classes[1].TID, award);

    EXPECT_TRUE(odds(Copies(slate, {slate})).empty()) << "he would only come back";
    auto mixed = Copies(slate, {slate, brass});
    mixed[1] = PlayerFactory::BuildNewCard(PlayerTBL::GetDatas()[0].cardTID);
    EXPECT_TRUE(odds(mixed).empty());
}

TEST_F(TradeOddsShown, NeedFallbacksThatEnd) {
    auto& table = MyClubSpecialCombinateProbTBL::Inst();
    EXPECT_THROW(table.LoadText("1,3,201,3,5,50\n2,3,202,5,3,50\n"), Error);
    table.Initialize();
}

TEST_F(Trades, TheNewCardWaitsUntilItIsTaken) {
    const int64_t price = GetTradePrice(0);
    ASSERT_EQ(price, 1000);
    const int cards = roster().invenCount();
    auto asked = Three();
    PlayerList sources;
    for (int uid : asked) sources.push_back(roster().FindCard(uid));
    ASSERT_EQ(Trade(asked), S_SUCCESS);
    EXPECT_EQ(store.Value<int>("SELECT point FROM trade"), CalcTradePoint(sources)) << "the service weighs as the game";
    EXPECT_EQ(money(MoneyType::Gold), gold - price);
    EXPECT_EQ(roster().invenCount(), cards - 3);
    const int waiting = traded.cardTID;

    ASSERT_TRUE(Reload());
    EXPECT_EQ(Trade({spare[3], roster().GetInvenPlayers()[0]->cardUID, spare[3]}), E_MYCLUB_IS_EXISTS_TRADE_INFO);
    EXPECT_EQ(Waiting().cardTID, waiting);
    ASSERT_EQ(Take(), S_SUCCESS);
    EXPECT_TRUE(roster().FindCardByTID(waiting, RosterType::Inven));
    EXPECT_EQ(roster().invenCount(), cards - 2);
    EXPECT_FALSE(Waiting().isWaiting);
    EXPECT_EQ(Take(), E_MYCLUB_IS_NOT_EXISTS_TRADE_INFO);
}

TEST_F(Trades, WhatCannotBeGivenIsRefusedAndNothingIsLost) {
    const int locked = Give(PlayerTBL::GetDatas()[5].cardTID), bound = Give(PlayerTBL::GetDatas()[6].cardTID);
    store.Run("UPDATE card SET isLock = 1 WHERE uid = ?", locked);
    store.Run("UPDATE card SET isTradeable = 0 WHERE uid = ?", bound);
    ASSERT_TRUE(Reload());
    const int cards = roster().invenCount();
    const int playing = batter(0)->cardUID;
    const std::tuple<std::vector<int>, int, Net::ReturnCode> wrong[] = {
        {{spare[0], spare[1]}, 0, E_MYCLUB_NOT_SAME_SIZE},
        {spare, 0, E_MYCLUB_NOT_SAME_SIZE},
        {{spare[0], spare[1], spare[0]}, 0, E_CARD_DUPLICATED_CARDUID},
        {{spare[0], spare[1], 999'999}, 0, E_CARD_INVALID_CARDUID},
        {{spare[0], spare[1], locked}, 0, E_CARD_IS_LOCK},
        {{spare[0], spare[1], bound}, 0, E_PLAYER_IS_UNABLE},
        {Three(), 3, E_MYCLUB_RECRUIT_IS_INVALID}};
    for (auto& [asked, option, code] : wrong) EXPECT_EQ(Trade(asked, option), code);
    EXPECT_NE(Trade({spare[0], spare[1], playing}), S_SUCCESS);
    SetMoney(MoneyType::Gold, 1299);
    EXPECT_EQ(Trade(Three(), MyClubCombinationOptionTBL::pitchers), E_GAMEMONEY_NOT_ENOUGH_GOLD);
    ASSERT_TRUE(Reload());
    EXPECT_EQ(roster().invenCount(), cards);
    EXPECT_EQ(money(MoneyType::Gold), 1299);
}

TEST_F(Trades, AWishIsFulfilledAlsoWhenTheCardIsDrawnAgain) {
    using enum MyClubCommonDefineData;
    const int most = MyClubCommonDefineTBL::GetData(ReTradeResultCount);
    const int gems = MyClubCommonDefineTBL::GetData(ReTradeValue);
    auto isPitcher = [this] { return PlayerFactory::BuildNewCard(traded.cardTID)->isPitcher(); };
    EXPECT_EQ(Again(), E_MYCLUB_IS_NOT_EXISTS_TRADE_INFO);
    ASSERT_EQ(Trade(Three(), MyClubCombinationOptionTBL::pitchers), S_SUCCESS);
    EXPECT_EQ(money(MoneyType::Gold), gold - 1300);
    EXPECT_TRUE(isPitcher());
    for (int i = 1; i <= most; ++i) {
        ASSERT_EQ(Again(), S_SUCCESS);
        EXPECT_TRUE(isPitcher());
        EXPECT_EQ(Waiting().retryCount, i);
    }
    EXPECT_EQ(Again(), E_MYCLUB_RECRUIT_IS_INVALID);
    EXPECT_EQ(money(MoneyType::Cash), 100 - gems * most);
}

TEST_F(Trades, ThreeCopiesBringTheSamePlayerOfThatSeason) {
    constexpr int slate = 3;
    auto design = std::ranges::find(PlayerTBL::GetDatas(), slate, &PlayerData::cardKindTID);
    std::vector<int> copies;
    for (int i = 0; i < 3; ++i) copies.push_back(Give(design->cardTID));
    ASSERT_TRUE(Reload());
    EXPECT_EQ(Trade(copies, MyClubCombinationOptionTBL::pitchers), E_MYCLUB_RECRUIT_IS_INVALID) << "it has no wishes";
    ASSERT_EQ(Trade(copies), S_SUCCESS);
    EXPECT_TRUE(traded.isSpecial);
    auto came = PlayerTBL::GetData(traded.cardTID);
    EXPECT_EQ(came->playerTID, design->playerTID);
    EXPECT_EQ(came->year, design->year);
    EXPECT_EQ(Again(), E_MYCLUB_RECRUIT_IS_INVALID);
}
