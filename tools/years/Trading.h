#pragma once
#include "cards/PlayerFactory.h"
#include "protocol/packets/AuctionPackets.h"
#include "service/market/Crowd.h"
#include "tools/years/Growing.h"

namespace Years {
// What he buys for his club, and sells.
struct WithTrading : WithGrowing {
    using WithGrowing::WithGrowing;

    static constexpr int64_t rich = 150'000;  // from here on he pays for the last points too

    void Trade() {
        if (!person.isTrader) return BuyPacks();
        Booked("selling", [this] { Sell(); });
        if (!person.Tries(Way::Auction)) return BuyPacks();
        if (level() < 3) return;
        Booked("buying", [this] {
            BuyPlayers(0.05, false);
            if (gold() > rich) BuyPlayers(0.004, true);
        });
        Booked("cards for points", [this] { BuyPoints(); });
    }
    void SpendGems() {
        constexpr int starPack = 205, bagsOfGold = 105, price = 240;
        Booked("gems", [this] {
            while (Money(MoneyType::Cash) >= price && (person.isTrader || RoomForCards() >= 3)) {
                if (!(person.isTrader ? Buy(bagsOfGold, 1) : Buy(starPack))) return;
                OpenPacks();
            }
        });
    }

protected:
    struct Deal {
        int64_t tradeNo = 0, price = 0;
        double worth = 0;
    };
    // The listing with a fixed price that `worth` says most of for its gold.
    Deal Best(int64_t most, double leastWorth, const std::function<double(int tid)>& worth) {
        Deal best{.worth = leastWorth};
        for (auto [trade, tid, price] : store.Rows<int64_t, int, int64_t>(
                 "SELECT tradeNo, tid, price FROM listing WHERE closed = 0 AND sellType = 1 AND opens <= ?1"
                 " AND ends > ?1 AND seller <> ?2 AND price <= ?3",
                 Service::Day::UnixNow(), account(), most)) {
            const double rate = worth(tid) / double(price);
            if (rate > best.worth) best = {trade, price, rate};
        }
        return best;
    }
    bool BuyOut(const Deal& deal) {
        Ask<Net::A_AUCTION_BUYOUT>(Net::R_AUCTION_BUYOUT{deal.tradeNo, deal.price});
        if (!isOK()) return false;
        Ask<Net::A_AUCTION_RECV_BIDDER>(Net::R_AUCTION_RECV_BIDDER{deal.tradeNo});
        Letters();
        return true;
    }
    // His spare cards, the dearest first, at what neighbours pay.
    void Sell() {
        constexpr size_t places = 10;
        constexpr int percentOfFloor = 120, hours = 3, fixedPrice = 1;
        ASSERT_TRUE(Reload());
        for (auto [trade] : store.Rows<int64_t>(
                 "SELECT tradeNo FROM listing WHERE seller = ? AND closed > 0 AND NOT isTaken", account()))
            Ask<Net::A_AUCTION_RECV_SELLER>(Net::R_AUCTION_RECV_SELLER{trade});
        Letters();
        size_t taken = *store.Value<int>("SELECT count(*) FROM listing WHERE seller = ? AND NOT isTaken", account());
        auto cards = Spare();
        std::ranges::sort(cards, std::greater(), [](auto& card) { return card->cardKindTID(); });
        for (auto& card : cards) {
            if (taken >= places) return;
            auto info = Ask<Net::A_AUCTION_REGIST_INFO>(Net::R_AUCTION_REGIST_INFO{0, card->cardUID});
            if (!isOK()) continue;
            const auto price = info.basePrice * percentOfFloor / 100;
            Ask<Net::A_AUCTION_REGIST>(Net::R_AUCTION_REGIST{card->cardUID, price, hours, fixedPrice});
            taken += isOK();
        }
    }

    int bought = 0;

private:
    // He saves for who is ready for his upgrade, once packs seldom bring anybody better. A rich man has gold for both.
    void BuyPacks() {
        if (!person.Tries(Way::Packs)) return;
        constexpr int scoutPack = 201, packsHelpUpTo = 75;
        const bool saves = person.isTrader || club().mainRosterOverall() >= packsHelpUpTo;
        const int64_t kept = 9000 + (saves ? NextUpgrade() : 0);
        Booked("packs", [this, kept] {
            while (gold() > kept && RoomForCards() > 3 && Buy(scoutPack)) OpenPacks();
        });
        LineUp();
    }

    // Whom a new card would send to the bench, by his role.
    static Shared<PlayerBase> Weakest(const PlayerBase& card) {
        auto isStarter = [](const PlayerBase& each) { return each.mainPosition() == PlayerPosition::SP; };
        Shared<PlayerBase> weakest;
        for (auto& held : roster().GetMainRosterPlayers()) {
            if (held->playerTID() == card.playerTID()) return held;
            if (held->isPitcher() != card.isPitcher()) continue;
            if (card.isPitcher() && (held->position() == PlayerPosition::SP) != isStarter(card)) continue;
            const bool isOnBench = !card.isPitcher() && held->batterIndex >= 9;
            if (!card.isPitcher() && !isOnBench && held->position() != PlayerPosition::DH &&
                held->position() != card.mainPosition())
                continue;
            if (!weakest || held->overall() < weakest->overall()) weakest = held;
        }
        return weakest;
    }
    // What another level is worth in overall, less what a failure costs.
    static double GainOfCopy(const PlayerBase& own) {
        auto& made = own.myClubInfo->enhance;
        if (!made.isEnhance()) return 0;
        auto worth = [&](int level) {
            auto row = MyClubEnhanceEffectTBL::GetData(own.cardKindTID(), level);
            StatUnit added;
            if (row) row->AddTo(added);
            double sum = 0;
            for (int stat = 0; stat < +PlayerDetailStat::Max; ++stat) sum += added.Get(PlayerDetailStat(stat));
            return sum / +PlayerDetailStat::Max;
        };
        const double chance =
            MyClub::Growth::EnhanceChance(own.cardKindTID(), made.count, 0, made.point).value_or(0) / 1e8;
        return chance * worth(made.count + 1) - (1 - chance) * (made.count ? worth(made.count) : 0);
    }
    void BuyPlayers(double leastPerThousand, bool withCopies) {
        const int64_t reserve = person.gamesByHand ? 2500 : 12000;  // for tickets
        Ask<Net::A_AUCTION_DEFAULT_LIST>(Net::R_AUCTION_DEFAULT_LIST{0});
        for (int deals = 0; deals < 8 && RoomForCards() >= 3; ++deals) {
            const Deal deal = Best(gold() - reserve, leastPerThousand / 1000, [&](int tid) {
                auto card = PlayerFactory::BuildNewCard(1, tid);
                auto weakest = card ? Weakest(*card) : nullptr;
                const double gain = weakest ? card->overall() - weakest->overall() : 0;
                auto own = roster().FindCardByTID(tid, RosterType::Lineup);
                return own && withCopies ? std::max(gain, GainOfCopy(*own)) : gain;
            });
            if (!deal.tradeNo || !BuyOut(deal)) return;
            ++bought;
            LineUp();
        }
    }
    // Cheap cards are bought to be given up: what a rich club can still do for its best players.
    void BuyPoints() {
        constexpr int64_t dearest = 20'000, reserve = 100'000;
        const bool canTrain = std::ranges::any_of(roster().GetMainRosterPlayers(), [](auto& card) {
            return card->cardKindTID() >= 4 && !card->myClubInfo->training.isTrainingMax();
        });
        if (!areSkillsNext() && !canTrain) return;
        for (int deals = 0; deals < 15 && gold() > reserve && RoomForCards() > 2; ++deals) {
            const Deal deal = Best(dearest, 0, [this](int tid) {
                auto card = PlayerFactory::BuildNewCard(1, tid);
                const MyClub::Growth::GivenCard given[] = {{card->cardKindTID(), card->baseOverall(), 1}};
                return double(areSkillsNext() ? MyClub::Growth::SkillPointsFor(given, 0)
                                              : MyClub::Growth::TrainingPointsFor(given, 0).minTP);
            });
            if (!deal.tradeNo || !BuyOut(deal)) return;
            auto card = store.Value<int>(
                "SELECT uid FROM card WHERE account = ? AND list = 0 AND NOT isLock"
                " AND tid = (SELECT tid FROM listing WHERE tradeNo = ?)",
                account(), deal.tradeNo);
            if (!card || !Reload()) return;  // his game must know the card
            GiveUp(*card);
        }
    }
};
}  // namespace Years
