#pragma once
#include "tools/years/Evenings.h"

namespace Years {
// Loops that might bring more than playing does. Nobody should live by one of them.
struct WithTricks : WithEvenings {
    using WithEvenings::WithEvenings;

    // On odd days it is yesterday again.
    int DaysForward() const { return plan.Plays(Trick::ClockBack, dayNumber) && dayNumber % 2 ? -1 : 1; }

    void PlayTricks() {
        auto is = [this](Trick trick) { return plan.Plays(trick, dayNumber); };
        if (is(Trick::Cups)) HostCups(30);
        if (is(Trick::Resale)) Booked("resale", [this] { Resell(); });
        if (is(Trick::ManyWeeks)) Booked("ladder weeks", [this] { EndWeeks(10); });
        if (is(Trick::ManyDays)) Booked("days in a day", [this] { LiveDays(10); });
        if (is(Trick::ClockAhead) && dayNumber == plan.from) VisitInAYear();
    }

private:
    // No time passes with it.
    void MoveClock(int days) {
        constexpr int64_t day = 24 * 3600;
        Clock::MoveDate(TimeSpan::FromDays(days));
        store.Run("UPDATE passedTime SET runFor = runFor + ?", days * day);
    }
    // Buys what is cheapest by its floor, and offers all that he has for the most that neighbours pay.
    void Resell() {
        for (int deals = 0; deals < 20; ++deals) {
            const Deal deal = Best(gold(), 0, [this](int tid) { return double(Service::Market::FloorOf(tid, {})); });
            if (!deal.tradeNo || !BuyOut(deal)) break;
        }
        Sell();
    }
    // One match on each ladder, a look two weeks ahead, and back.
    void EndWeeks(int times) {
        for (int i = 0; i < times; ++i) {
            ClimbLadders(1, 1);
            for (int days : {15, -15}) {
                MoveClock(days);
                Come();
                ClimbLadders(0, 0);
            }
            Letters();
        }
    }
    // Far ahead, each time on another day, for whatever there is once a day; and back.
    void LiveDays(int times) {
        constexpr int giftOfTheShop = 111, daysBetween = 10;
        for (int i = 1; i <= times; ++i) {
            const int ahead = i * daysBetween + dayNumber;
            MoveClock(ahead);
            Come();
            TakeRewards();
            Buy(giftOfTheShop);
            PlayGames(0, 30);
            TakeRewards();
            MoveClock(-ahead);
        }
    }
    // His machine's clock is wrong for one visit.
    void VisitInAYear() {
        constexpr int year = 400;
        MoveClock(year);
        Come();
        TakeRewards();
        Ask<Net::A_AUCTION_DEFAULT_LIST>(Net::R_AUCTION_DEFAULT_LIST{0});
        MoveClock(-year);
    }
};
}  // namespace Years
