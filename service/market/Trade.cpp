#include "cards/PlayerBase.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/market/trade/TradeOdds.h"
#include "facts/market/trade/TradeTables.h"
#include "protocol/packets/RecruitPackets.h"
#include "runtime/base/Random.h"
#include "service/account/Wallet.h"
#include "service/club/Cards.h"
#include "service/market/Recruits.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
using namespace MyClub::Utility;

// The card that a player's last trade has brought, until he takes it.
const Schema tradeTables("trades",
                         {"CREATE TABLE IF NOT EXISTS trade (account INTEGER PRIMARY KEY, tid INTEGER NOT NULL,"
                          " isSpecial INTEGER NOT NULL, point INTEGER NOT NULL, option INTEGER NOT NULL,"
                          " retries INTEGER NOT NULL DEFAULT 0)"});

struct Trade {
    int cardTID = 0;
    bool isSpecial = false;
    int point = 0, option = 0, retries = 0;  // the last draw can be repeated by these
};

std::optional<Trade> Waiting(Session& player) {
    auto rows = player.store().Rows<int, bool, int, int, int>(
        "SELECT tid, isSpecial, point, option, retries FROM trade WHERE account = ?", player.account);
    if (rows.empty()) return {};
    return std::make_from_tuple<Trade>(rows[0]);
}

Trade WaitingOrRefused(Session& player) {
    auto trade = Waiting(player);
    if (!trade) throw Refusal{E_MYCLUB_IS_NOT_EXISTS_TRADE_INFO};
    return *trade;
}

void Keep(Session& player, const Trade& trade) {
    player.store().Run(
        "INSERT OR REPLACE INTO trade (account, tid, isSpecial, point, option, retries) VALUES (?, ?, ?, ?, ?, ?)",
        player.account, trade.cardTID, trade.isSpecial, trade.point, trade.option, trade.retries);
}

Random& TradeLuck() { return Random::Stream("trades"); }

int Drawn(const MyClub::TradeOdds& odds) {
    int drawn = TradeLuck().Pick(odds, &MyClub::TradeChance::prob);
    if (drawn < 0) throw Refusal{E_PLAYER_IS_UNABLE};
    return odds[size_t(drawn)].TID;
}

template <class Test>
int AnyCard(Test isPossible) {
    std::vector<int> cards;
    for (auto& design : PlayerTBL::GetDatas())
        if (isPossible(design)) cards.push_back(design.cardTID);
    if (cards.empty()) throw Refusal{E_PLAYER_IS_UNABLE};
    return cards[size_t(TradeLuck().Int(0, int(cards.size())))];
}

int DrawNormal(int point, int option) {
    using Options = MyClubCombinationOptionTBL;
    const int kind = Drawn(GetNormalTradeKindProb(point, Drawn(GetNormalTradeClassProb(point))));
    return AnyCard([&](const PlayerData& design) {
        const bool isPitcher = PlayerDefinePositionIdTBL::IsPitcher(design.mainposition);
        return design.cardKindTID == kind && (option != Options::pitchers || isPitcher) &&
               (option != Options::batters || !isPitcher);
    });
}

int DrawSpecial(const PlayerList& cards) {
    const int kind = Drawn(GetSpecialTradeKindProb(cards, Drawn(GetSpecialTradeClassProb(cards))));
    auto& source = *cards[0];
    return AnyCard([&](const PlayerData& design) {
        return design.playerTID == source.playerTID() && design.year == source.year() && design.cardKindTID == kind;
    });
}

// Takes the cards out of the club, and gives them as the screens weigh them.
PlayerList GiveUp(Session& player, const std::vector<int>& cardUIDs) {
    PlayerList given;
    for (auto& card : Cards::Find(player, cardUIDs)) {
        if (!card.isTradeable) throw Refusal{E_PLAYER_IS_UNABLE};
        given.push_back(card.ToPlayer());
        Cards::Remove(player, card);
    }
    return given;
}

void CheckOption(int option, bool isSpecial) {
    if (!option) return;
    auto row = MyClubCombinationOptionTBL::GetData(option);
    if (!row || !row->isActive || isSpecial) throw Refusal{E_MYCLUB_RECRUIT_IS_INVALID};
}

const Handler tradeInfo([](Session& player, const Net::R_MYCLUB_COMBINATE_INFO&, Net::A_MYCLUB_COMBINATE_INFO& answer) {
    auto trade = Waiting(player);
    if (trade) answer = {true, trade->isSpecial, uint8_t(trade->retries), trade->cardTID};
    return S_SUCCESS;
});

const Handler makeTrade([](Session& player, const Net::R_MYCLUB_COMBINATE& asked, Net::A_MYCLUB_COMBINATE& answer) {
    if (Waiting(player)) return E_MYCLUB_IS_EXISTS_TRADE_INFO;
    if (asked.cardUIDs.size() != MyClub::tradedCards) return E_MYCLUB_NOT_SAME_SIZE;
    auto cards = GiveUp(player, asked.cardUIDs);
    Trade trade{.isSpecial = !GetSpecialTradeClassProb(cards).empty(),
                .point = CalcTradePoint(cards),
                .option = asked.optionTID};
    CheckOption(trade.option, trade.isSpecial);
    trade.cardTID = trade.isSpecial ? DrawSpecial(cards) : DrawNormal(trade.point, trade.option);
    Keep(player, trade);
    answer.spent = Wallet::Pay(player, GetTradeMoneyType(), GetTradePrice(trade.option));
    answer.cardUIDs = asked.cardUIDs;
    answer.isSpecial = trade.isSpecial;
    answer.cardTID = trade.cardTID;
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});

const Handler drawAgain([](Session& player, const Net::R_MYCLUB_COMBINATE_RETRY&,
                           Net::A_MYCLUB_COMBINATE_RETRY& answer) {
    using enum MyClubCommonDefineData;
    auto trade = WaitingOrRefused(player);
    if (trade.isSpecial || trade.retries >= MyClubCommonDefineTBL::GetData(ReTradeResultCount))
        return E_MYCLUB_RECRUIT_IS_INVALID;
    answer.spent = Wallet::Pay(player, MoneyType(MyClubCommonDefineTBL::GetData(ReTradeCost)),
                               MyClubCommonDefineTBL::GetData(ReTradeValue));
    trade.cardTID = DrawNormal(trade.point, trade.option);
    ++trade.retries;
    Keep(player, trade);
    answer.cardTID = trade.cardTID;
    answer.retryCount = uint8_t(trade.retries);
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});

const Handler takeTraded([](Session& player, const Net::R_MYCLUB_COMBINATE_RECRUIT&,
                            Net::A_MYCLUB_COMBINATE_RECRUIT& answer) {
    auto trade = WaitingOrRefused(player);
    player.store().Run("DELETE FROM trade WHERE account = ?", player.account);
    return Recruits::Arrive(player, CardNews::TradedFor, trade.cardTID, answer.card);
});
}  // namespace
}  // namespace Service
