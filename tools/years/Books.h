#pragma once
#include "protocol/packets/MailPackets.h"
#include "service/server/Day.h"
#include "service/social/Mail.h"
#include "tests/club/season/WholeSeason.h"
#include "tools/years/Person.h"

namespace Years {
// What comes from where and goes for what: his gold, and the gems of his letters.
struct WithBooks : WithWholeSeason {
    using From = Service::Mail::From;

    explicit WithBooks(Plan plan) : plan(std::move(plan)) {}

    // A request comes some whole seconds after the one before, however many frames that took: what the service draws
    // by the time is the same in each life of that seed.
    static void ComeToNextRequest() {
        constexpr int64_t seconds = 5;
        Clock::SetUtcNow(DateTime::FromUnix(double((Clock::UtcNow().toUnix() / seconds + 1) * seconds)));
    }
    bool Answered(uint16_t id) {
        ComeToNextRequest();
        return WithWholeSeason::Answered(id);
    }
    template <class Answer, class Request>
    Answer Ask(const Request& request) {
        ComeToNextRequest();
        return WithWholeSeason::Ask<Answer>(request);
    }
    bool Reload() {
        ComeToNextRequest();
        return WithWholeSeason::Reload();
    }

    int64_t Money(MoneyType type) {
        return store
            .Value<int64_t>("SELECT amount FROM wallet WHERE account = ? AND type = ? AND sub = 0", account(), +type)
            .value_or(0);
    }
    int64_t gold() { return Money(MoneyType::Gold); }
    bool isOK() const { return +code < Net::firstError; }

    // Whatever `act` changes goes under that name, but for what it has booked itself.
    void Booked(const std::string& name, const std::function<void()>& act) {
        const int64_t before = gold() - booked;
        act();
        Note(name, gold() - booked - before);
    }
    void Note(const std::string& name, int64_t amount) {
        ledger[name] += amount;
        booked += amount;
    }

    // Opens all that waits for him.
    void Letters() {
        constexpr int letters = 5;  // at once
        while (true) {
            std::vector<int64_t> uids;
            for (auto [uid] : store.Rows<int64_t>("SELECT uid FROM letter WHERE account = ? AND expires > ? LIMIT ?",
                                                  account(), Service::Day::UnixNow(), letters))
                uids.push_back(uid);
            if (uids.empty()) return;
            std::vector<std::tuple<int, int, int64_t>> contents;
            for (int64_t uid : uids)
                for (auto row :
                     store.Rows<int, int, int64_t>("SELECT type, item, count FROM letter WHERE uid = ?", uid))
                    contents.push_back(row);
            Ask<Net::A_MAILITEM_RECV>(Net::R_MAILITEM_RECV{uids});
            if (!isOK()) return;
            for (auto [from, item, count] : contents) {
                if (item == goldTID) Note(SourceOf(From(from)), count);
                if (item == gemTID) gems[SourceOf(From(from))] += count;
            }
        }
    }

    int Count(int itemTID) {
        return *store.Value<int>("SELECT total(count) FROM item WHERE account = ? AND tid = ?", account(), itemTID);
    }
    int ItemUID(int itemTID) {
        return store.Value<int>("SELECT uid FROM item WHERE account = ? AND tid = ? AND count > 0", account(), itemTID)
            .value_or(0);
    }

    const Plan plan;
    const Person& person = plan.person;
    std::map<std::string, int64_t> ledger, gems;
    int dayNumber = 1;

private:
    static constexpr int goldTID = 1, gemTID = 2;

    static std::string SourceOf(From from) {
        switch (from) {
            case From::PennantRace: return "race";
            case From::SeasonAwards: return "awards";
            case From::PostSeason: return "post-season";
            case From::Ladder: return "ladder weeks";
            case From::SoldCard: return "sold cards";
            case From::Championship:
            case From::ChampionshipFee: return "cups";
            case From::Stamp: return "stamps";
            case From::Mission: return "missions";
            case From::Achievement: return "achievements";
            case From::Level: return "levels";
            case From::Goals: return "goals of a game";
            default: return "letters of kind " + std::to_string(int(from));
        }
    }

    int64_t booked = 0;
};
}  // namespace Years
